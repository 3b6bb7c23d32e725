import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import type { Picked, PickOptions } from './dev'

export type Chosen = { uri: string; width: number; height: number }
export type Shrunk = Omit<Picked, 'fileName' | 'type'>

export async function shrink({ uri, width, height }: Chosen, options: PickOptions): Promise<Shrunk> {
  const scale = Math.min(options.maxWidth / width, options.maxHeight / height)
  const smaller = { resize: { width: Math.round(width * scale), height: Math.round(height * scale) } }
  const format = { format: SaveFormat.JPEG, compress: options.quality, base64: true }
  const saved = await manipulateAsync(uri, scale < 1 ? [smaller] : [], format)
  const base64 = saved.base64 ?? ''
  return {
    uri: saved.uri,
    width: saved.width,
    height: saved.height,
    fileSize: Math.floor((base64.replace(/=+$/, '').length * 3) / 4),
    ...(options.base64 && { base64 }),
  }
}
