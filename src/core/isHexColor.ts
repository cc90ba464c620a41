/** What others send as a colour stands in styles, where anything else could load a picture. */
export const isHexColor = (text: string): boolean => /^#([\da-f]{3}){1,2}$/i.test(text)
