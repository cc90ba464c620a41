const height = 128 // pixels: enough for a row of a list on the finest screens
const pictures = new Map<string, Promise<string>>()

async function draw(drawing: string): Promise<string> {
  const spilling = drawing.replace('viewBox="0 0 120 120"', 'viewBox="-12 -12 144 144"') // what people wear shines beyond its box
  const width = spilling === drawing ? height * 6 : height
  const address = `data:image/svg+xml,${encodeURIComponent(spilling.replace('<svg', `<svg width="${width}" height="${height}"`))}`
  const picture = new Image(width, height)
  picture.src = address
  try {
    await picture.decode()
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    canvas.getContext('2d')?.drawImage(picture, 0, 0, width, height)
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve))
    return blob ? URL.createObjectURL(blob) : address
  } catch {
    return address
  }
}

/** The address of a drawing as a picture that is painted once: lights and blurs cost too much in every row of a long list. */
export function stillPicture(name: string, drawing: string): Promise<string> {
  const known = pictures.get(name) ?? draw(drawing)
  pictures.set(name, known)
  return known
}
