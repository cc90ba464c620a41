/** The assistant, as one of those who write. */
export const assistant = { id: 'tovik_agent', name: 'Tovik Agent', picture: '/tovik-head.png' }
