/** A document under test has no layout: nothing in it changes its size, or is out of view. */
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
if (globalThis.Element) Element.prototype.scrollIntoView ??= () => {}
