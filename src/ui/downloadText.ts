import { downloadFile } from './downloadFile'

/** Offers a text to the person as a file. */
export const downloadText = (text: string, name: string, type = 'text/plain'): void =>
  downloadFile(new Blob([text], { type: `${type};charset=utf-8` }), name)
