/** Newer versions of Node have storages of their own, which hide those of the page under test. */
const page = (globalThis as { jsdom?: { window: Window } }).jsdom?.window

if (page)
  for (const name of ['localStorage', 'sessionStorage'] as const)
    Object.defineProperty(globalThis, name, { configurable: true, writable: true, value: page[name] })
