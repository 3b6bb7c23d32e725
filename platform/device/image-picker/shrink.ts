import type { PickOptions } from './dev'
import type { Chosen, Shrunk } from './shrink.native'

/** In a worker: the page goes on meanwhile. */
export async function shrink({ uri }: Chosen, options: PickOptions): Promise<Shrunk> {
  const file = await (await fetch(uri)).blob()
  // The picker's own address would keep the large picture in memory.
  URL.revokeObjectURL(uri)
  const worker = new Worker('/picture-shrinker.js')
  try {
    const answer = await new Promise<(Omit<Shrunk, 'uri' | 'fileSize'> & { file: Blob }) | null>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data)
      worker.onerror = () => reject(new Error('The picture could not be made smaller'))
      worker.postMessage({ file, ...options })
    })
    if (!answer) throw new Error('The file is no picture')
    const { file: smaller, ...picture } = answer
    return { ...picture, uri: URL.createObjectURL(smaller), fileSize: smaller.size }
  } finally {
    worker.terminate()
  }
}
