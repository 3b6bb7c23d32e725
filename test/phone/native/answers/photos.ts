import { randomUUID } from 'node:crypto'
import { existsSync, mkdirSync, writeFileSync } from 'node:fs'
import type { Answers } from '../modules'
import type { Surroundings } from './network'

const { Buffer: NodeBuffer } = globalThis

/** A photo of 200 megapixels. Uncompressed, it doesn't fit into a phone's memory. */
const original = { width: 16_320, height: 12_240 }

const BYTES_PER_PIXEL = { bestQuality: 1.5, otherQuality: 0.4 }

interface Size {
  width: number
  height: number
}

/** Expo's packages for choosing and resizing photos. Like the real ones, they never delete their files. */
export function photos({ device, report }: Surroundings): Answers {
  function save(folder: string, content: Buffer | string) {
    mkdirSync(`${device.folder}/cache/${folder}`, { recursive: true })
    const file = `${device.folder}/cache/${folder}/${randomUUID()}.jpg`
    writeFileSync(file, content)
    return `file://${file}`
  }
  const choose = () => {
    const asset = { ...original, uri: save('ImagePicker', 'a photo'), fileName: null, mimeType: 'image/jpeg' }
    return { canceled: false, assets: [asset] }
  }
  const imageOf = ({ width, height }: Size) => ({
    async saveAsync({ compress = 1 }) {
      const perPixel = compress === 1 ? BYTES_PER_PIXEL.bestQuality : BYTES_PER_PIXEL.otherQuality
      const content = NodeBuffer.alloc(Math.round(width * height * perPixel))
      return { uri: save('ImageManipulator', content), width, height, base64: content.toString('base64') }
    },
    release() {},
  })
  function manipulate(uri: string, { maxWidth = Number.POSITIVE_INFINITY, maxHeight = Number.POSITIVE_INFINITY } = {}) {
    const scale = Math.min(1, maxWidth / original.width, maxHeight / original.height)
    const context = {
      resize: () => context,
      async renderAsync() {
        if (!existsSync(uri.replace('file://', ''))) throw new Error('The photo does not exist')
        if (scale === 1) report('crash', 'a photo fills the memory')
        return imageOf({ width: Math.round(original.width * scale), height: Math.round(original.height * scale) })
      },
      release() {},
    }
    return context
  }
  return {
    ExponentImagePicker: {
      requestCameraPermissionsAsync: () => ({ granted: true, status: 'granted', canAskAgain: true, expires: 'never' }),
      launchCameraAsync: choose,
      launchImageLibraryAsync: choose,
    },
    ExpoImageManipulator: { manipulate },
  }
}
