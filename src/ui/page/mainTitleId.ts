/** Of the one `h1` on the screen: it names the main area. */
export const mainTitleId = 'main-title'
