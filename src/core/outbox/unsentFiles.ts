import { useEffect, useState } from 'react'
import { forgetDatabase, inDatabase } from '../browserDatabase'
import { randomCharacters } from '../ids'
import { keepingPage } from '../keepingPage'
import type { Attachment } from '../records'
import { stopStoring, storeContent } from '../uploadFile'

/**
 * Files of unsent messages, which lie in the browser's database. A message names its file by an address of its own until the
 * service has stored it.
 */
const scheme = 'unsent-file:'

const held = new Map<string, string>() // address -> content, of what was written on this page

export const isUnsentFile = ({ url }: Pick<Attachment, 'url'>): boolean => url.startsWith(scheme)

/** From here on the files outlive the page. */
export function keepFiles(attachments: Attachment[]): Attachment[] {
  return attachments.map((attachment) => {
    const { url: content } = attachment
    if (!content.startsWith('data:')) return attachment
    const url = `${scheme}${randomCharacters(16)}`
    held.set(url, content)
    void keepingPage(inDatabase('files', 'readwrite', (store) => store.put(content, url))) // a large one takes a while
    return { ...attachment, url }
  })
}

async function contentOf(url: string): Promise<string | undefined> {
  const content = held.get(url) ?? (await inDatabase<string | undefined>('files', 'readonly', (store) => store.get(url)))
  if (content) held.set(url, content) // every new try needs it again
  return content
}

/** Another tab may be putting a file there just now, or have stored and dropped it: then the news of it takes a moment. */
async function lookTwice(url: string): Promise<string | undefined> {
  const content = await contentOf(url)
  if (content) return content
  await new Promise((done) => setTimeout(done, 1_000))
  return contentOf(url)
}

/** Where the service has it now, why it refuses it, or null: it is silent. */
export async function storeFile({ url, name }: Attachment) {
  const content = await lookTwice(url)
  if (!content) return { refusal: 'Berkas ini tidak tersimpan lagi di perangkat ini.' }
  const mimeType = /^data:([^;,]+)/.exec(content)?.[1] ?? 'application/octet-stream'
  return storeContent(content, name, mimeType)
}

/** The message has gone out, or was taken back. */
export function dropFiles(attachments: Attachment[] = []): void {
  for (const { url } of attachments.filter(isUnsentFile)) {
    const content = held.get(url)
    if (content) stopStoring(content)
    held.delete(url)
    void inDatabase('files', 'readwrite', (store) => store.delete(url))
  }
}

/** At a sign-out. */
export function forgetFiles(): void {
  held.clear()
  forgetDatabase()
}

const nothingYet = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** What a page can show of an attachment's address. */
export function useFileAddress(url: string): string {
  const [loaded, setLoaded] = useState({ url: '', content: '' })
  const isElsewhere = url.startsWith(scheme) && !held.has(url)

  useEffect(() => {
    let isCurrent = true
    if (isElsewhere) void contentOf(url).then((content = '') => isCurrent && setLoaded({ url, content }))
    return () => {
      isCurrent = false
    }
  }, [url, isElsewhere])

  if (!url.startsWith(scheme)) return url
  return held.get(url) ?? ((loaded.url === url && loaded.content) || nothingYet)
}
