import { sha256 } from '@app/device/crypto'
import { files } from '@app/device/files'
import { storage } from '@app/device/storage'
import { kindOf } from '@app/resources'

function isAnimation(text: string): boolean {
  try {
    return Array.isArray(JSON.parse(text)?.layers)
  } catch {
    return false
  }
}

/** The parsed animation; rejects when the file is gone or damaged. */
export const loadAnimation = async (path: string): Promise<object> => JSON.parse(await files.read(path))

/** Whether the file is as it was downloaded, and from this address: another animation may have taken its place since. */
async function isIntact(url: string, path: string): Promise<boolean> {
  try {
    const [digest, origin] = ((await storage.getItem(path)) ?? '').split(' ')
    return origin === url && digest === (await sha256(await files.read(path)))
  } catch {
    return false
  }
}

/** The animation's file on the device, downloaded when there is none yet or it was changed; nothing when that fails. */
export async function keepAnimation(url: string, name: string): Promise<string | undefined> {
  const stored = await storage.getItem(url)
  if (stored && (await isIntact(url, stored))) return stored
  const { uri } = await files.download(url, 'documents', `${name}.json`, isAnimation)
  if (!uri) return undefined
  await storage.setItem(url, uri)
  try {
    await storage.setItem(uri, `${await sha256(await files.read(uri))} ${url}`)
  } catch (error) {
    // Pages on plain http can't work a digest out: the animation plays, and is downloaded again at the next start.
    console.warn(`The animation has no digest: ${kindOf(error)}`)
  }
  return uri
}

interface DownloadedAnimation {
  /** Empty when there is nothing to play. */
  animationPath: string
  status?: number
  err?: unknown
}

/** Downloads one animation under a name of its own, once unless `force` is set. Never rejects. */
export async function downloadLottieAnimation(name: string, url: string, force = false): Promise<DownloadedAnimation> {
  try {
    const stored = force ? null : await storage.getItem(name)
    if (stored && (await files.exists(stored))) return { animationPath: stored }
    const { status, uri } = await files.download(url, 'documents', `${name}.json`, isAnimation)
    if (uri) await storage.setItem(name, uri)
    return { status, animationPath: uri }
  } catch (err) {
    console.log('Error occurred while download animation: ', kindOf(err))
    return { err, animationPath: '' }
  }
}
