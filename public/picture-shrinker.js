// A web worker that shrinks photos, because a large one would freeze the page for a second. Responds with null if the file isn't
// a picture.
onmessage = async ({ data: { file, maxWidth, maxHeight, quality, base64 } }) => {
  try {
    const picture = await createImageBitmap(file)
    const scale = Math.min(1, maxWidth / picture.width, maxHeight / picture.height)
    const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)]
    const canvas = new OffscreenCanvas(width, height)
    const context = canvas.getContext('2d')
    // Without a white background, transparent parts would turn black in the JPEG.
    context.fillStyle = '#fff'
    context.fillRect(0, 0, width, height)
    context.drawImage(picture, 0, 0, width, height)
    const smaller = await canvas.convertToBlob({ type: 'image/jpeg', quality })
    const text = base64 && new FileReaderSync().readAsDataURL(smaller).split(',')[1]
    postMessage({ file: smaller, width, height, base64: text || undefined })
  } catch {
    postMessage(null)
  }
}
