import { prepareZXingModule } from 'barcode-detector'

let isPrepared = false

/** Without this, browsers that read no codes themselves would load the decoder from a public server. */
export function prepareDecoder() {
  if (isPrepared) return
  isPrepared = true
  prepareZXingModule({
    overrides: { locateFile: (path: string, prefix: string) => (path.endsWith('.wasm') ? `/${path}` : prefix + path) },
  })
}
