/**
 * For what is too large for the common storage, where the messages stand: files that wait to be sent, and drawings. At a
 * sign-out all of it goes.
 */
const databaseName = 'quorvane_unsent'
const shelves = ['files', 'boards'] as const

function open(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open(databaseName, shelves.length)
    opening.onupgradeneeded = () => {
      const { objectStoreNames } = opening.result
      for (const shelf of shelves) if (!objectStoreNames.contains(shelf)) opening.result.createObjectStore(shelf)
    }
    opening.onsuccess = () => resolve(opening.result)
    opening.onerror = () => reject(opening.error)
  })
}

/** Undefined where the browser forbids it: then things live as long as the page. */
export async function inDatabase<T>(
  shelf: (typeof shelves)[number],
  mode: IDBTransactionMode,
  ask: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T | undefined> {
  try {
    const database = await open()
    return await new Promise<T>((resolve, reject) => {
      const transaction = database.transaction(shelf, mode)
      const asked = ask(transaction.objectStore(shelf))
      transaction.oncomplete = () => resolve(asked.result)
      transaction.onabort = () => reject(transaction.error)
    }).finally(() => database.close())
  } catch (failure) {
    if (mode === 'readwrite' && globalThis.indexedDB) console.error(`Failed to keep something among the ${shelf}`, failure)
    return undefined
  }
}

export function forgetDatabase(): void {
  globalThis.indexedDB?.deleteDatabase(databaseName)
}
