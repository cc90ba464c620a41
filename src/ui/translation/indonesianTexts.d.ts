/** Of the table in `translations.ts`, the texts that Indonesian readers see otherwise than they are written. */
declare module 'virtual:indonesian-texts' {
  const texts: [source: string, shown: string][]
  export default texts
}
