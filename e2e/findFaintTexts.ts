/** Runs in the page: every text whose colour stands out less than 4.5 to 1 from what lies behind it. */
export function findFaintTexts(): string[] {
  // Painting a colour and reading the pixel back turns any notation that the browser understands
  // into four numbers from 0 to 255, so no colour has to be parsed here.
  const canvas = document.createElement('canvas').getContext('2d', { willReadFrequently: true })
  if (!canvas) throw new Error('This browser has no canvas')

  /** The colours laid over each other, as red, green, blue and opacity. */
  const mix = (layers: string[]) => {
    // Without this, a translucent layer would blend with what the last call left behind.
    canvas.clearRect(0, 0, 1, 1)
    for (const layer of layers) {
      canvas.fillStyle = layer
      canvas.fillRect(0, 0, 1, 1)
    }
    return [...canvas.getImageData(0, 0, 1, 1).data]
  }
  // Relative luminance as WCAG defines it: the channels are made linear before they are weighted,
  // so black gives 0 and white 1.
  const brightness = (layers: string[]) => {
    const [red = 0, green = 0, blue = 0] = mix(layers).map((channel) => {
      const share = channel / 255
      return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
    })
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue
  }
  // The text is painted over its ground, so a translucent colour counts as it is seen. Sorting
  // makes the order irrelevant: black on white and white on black both give 1.05 / 0.05 = 21.
  const contrast = (layers: string[], text: string) => {
    const [darker = 0, lighter = 0] = [brightness(layers), brightness([...layers, text])].sort((a, b) => a - b)
    return (lighter + 0.05) / (darker + 0.05)
  }

  // Without a match this is null, not an empty list, and the callers rely on that with ??.
  const stopsIn = (backgroundImage: string) => backgroundImage.match(/(?:rgba?|oklch|oklab|lch|lab|color)\([^)]*\)/g)

  /** What lies behind an element, once for each colour of a gradient. */
  const groundsOf = (element: Element | null): string[][] => {
    if (!element) return [['white']]
    const { backgroundColor, backgroundImage } = getComputedStyle(element)
    const stops = stopsIn(backgroundImage)
    const colours = stops ?? [backgroundColor]
    // An opaque colour or a gradient ends the climb; otherwise the layers of the ancestors are
    // needed, down to white above the root.
    const isCovered = mix([backgroundColor])[3] === 255 || stops !== null
    const behind = isCovered ? [[]] : groundsOf(element.parentElement)
    // Layers run from back to front, as mix paints them. A see-through element on a gradient of
    // two stops gets two stacks, and judge takes the worse.
    return behind.flatMap((layers) => colours.map((colour) => [...layers, colour]))
  }

  /** Nor do the words count that only a screen reader says. */
  const isOff = (element: Element) =>
    element.closest('[aria-hidden=true], :disabled, [aria-disabled=true], [data-disabled], .sr-only') !== null
  const faint: string[] = []
  const judge = (element: Element | null, text: string, color: string) => {
    const worst = Math.min(...groundsOf(element).map((layers) => contrast(layers, color)))
    if (worst < 4.5) faint.push(`${text} (${worst.toFixed(2)})`)
  }

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement
    const text = texts.currentNode.textContent?.trim()
    if (!text || !element?.checkVisibility({ opacityProperty: true }) || isOff(element)) continue
    const { color, backgroundClip, backgroundImage } = getComputedStyle(element)
    if (backgroundClip !== 'text') judge(element, text, color)
    else for (const stop of stopsIn(backgroundImage) ?? []) judge(element.parentElement, text, stop) // the letters are the gradient
  }
  // The current value of a field and its placeholder are no text nodes, so the walk above misses
  // them.
  for (const field of document.querySelectorAll<HTMLInputElement>('input, textarea')) {
    if (isOff(field) || !field.checkVisibility()) continue
    if (field.value) judge(field, field.value, getComputedStyle(field).color)
    else if (field.placeholder) judge(field, field.placeholder, getComputedStyle(field, '::placeholder').color)
  }
  return faint
}
