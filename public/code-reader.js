// A web worker that reads barcodes, so that the page stays responsive while the camera is on. Receives single pictures, and
// responds with the text of a code, or null. Codes that are in view together take turns.
importScripts('barcode-detector.js')
const { BarcodeDetector, prepareZXingModule } = globalThis.BarcodeDetectionAPI

/** Without this the decoder would be loaded from a public server. A repeated call makes the library forget a failed download. */
const prepareDecoder = () =>
  prepareZXingModule({ overrides: { locateFile: (path, prefix) => (path.endsWith('.wasm') ? path : prefix + path) } })
prepareDecoder()

let detector
let canvas
let turn = 0

onmessage = async ({ data: { picture, formats } }) => {
  let text = null
  try {
    detector ??= new BarcodeDetector({ formats })
    const { displayWidth: width = picture.width, displayHeight: height = picture.height } = picture
    if (canvas?.width !== width || canvas.height !== height) canvas = new OffscreenCanvas(width, height)
    const context = canvas.getContext('2d', { willReadFrequently: true })
    context.drawImage(picture, 0, 0)
    const codes = await detector.detect(context.getImageData(0, 0, width, height))
    text = codes[turn++ % codes.length]?.rawValue ?? null
  } catch (error) {
    // Ignores unreadable camera frames: the next one follows soon.
    if (error.name === 'NotSupportedError') {
      // The decoder couldn't be downloaded. Waits a second before the next frame starts another download.
      await new Promise(resolve => setTimeout(resolve, 1000))
      prepareDecoder()
    }
  } finally {
    picture.close()
  }
  postMessage(text)
}
