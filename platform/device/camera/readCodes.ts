/** Time between two searches for a code in the video. Customers hold a code still for longer than that. */
const PAUSE_MS = 200

/** The browsers' names for types of codes, by the names that phones use. */
const browserFormats: Record<string, string> = {
  qr: 'qr_code',
  ean13: 'ean_13',
  ean8: 'ean_8',
  code39: 'code_39',
  code93: 'code_93',
  code128: 'code_128',
  itf14: 'itf',
  datamatrix: 'data_matrix',
}

const pictureOf = (video: HTMLVideoElement): Promise<VideoFrame | ImageBitmap> | VideoFrame =>
  'VideoFrame' in window ? new VideoFrame(video) : createImageBitmap(video)

/** Searches a running video for barcodes and QR codes, in a worker. Returns a function that ends the search. */
export function readCodes(video: HTMLVideoElement, codeTypes: string[], onCode: (text: string) => void): () => void {
  const reader = new Worker(`${process.env.EXPO_BASE_URL}/code-reader.js`)
  const formats = (codeTypes.length ? codeTypes : ['qr']).map(type => browserFormats[type] ?? type)
  let timer: ReturnType<typeof setTimeout>
  let hasEnded = false

  async function look() {
    if (hasEnded) return
    try {
      if (video.readyState < HTMLMediaElement.HAVE_CURRENT_DATA) throw new Error('The video has no picture yet')
      const picture = await pictureOf(video)
      reader.postMessage({ picture, formats }, [picture])
    } catch {
      timer = setTimeout(look, PAUSE_MS)
    }
  }
  reader.onmessage = ({ data }: MessageEvent<string | null>) => {
    if (data !== null && !hasEnded) onCode(data)
    timer = setTimeout(look, PAUSE_MS)
  }
  void look()
  return () => {
    hasEnded = true
    clearTimeout(timer)
    reader.terminate()
  }
}
