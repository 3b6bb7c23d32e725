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

/** Reads and parses an animation. Rejects if the file is missing or damaged. */
export const loadAnimation = async (path: string): Promise<object> => JSON.parse(await files.read(path))

/** Returns whether the stored file still has the content that was downloaded from this address. */
async function isIntact(url: string, path: string): Promise<boolean> {
  try {
    const [digest, origin] = ((await storage.getItem(path)) ?? '').split(' ')
    return origin === url && digest === (await sha256(await files.read(path)))
  } catch {
    return false
  }
}

/** Returns the path of the stored animation, or undefined on failure. Downloads the file first if it is missing or damaged. */
export async function keepAnimation(url: string, name: string): Promise<string | undefined> {
  const stored = await storage.getItem(url)
  if (stored && (await isIntact(url, stored))) return stored
  const { uri } = await files.download(url, 'documents', `${name}.json`, isAnimation)
  if (!uri) return undefined
  await storage.setItem(url, uri)
  try {
    await storage.setItem(uri, `${await sha256(await files.read(uri))} ${url}`)
  } catch (error) {
    // On plain http pages, browsers can't compute the digest. The animation still plays, but is downloaded again at the next
    // start.
    console.warn(`The digest of the animation could not be computed: ${kindOf(error)}`)
  }
  return uri
}

interface DownloadedAnimation {
  /** Empty if the animation could not be downloaded. */
  animationPath: string
  status?: number
  err?: unknown
}

/** Downloads an animation and stores it as `name`. Does so only once, unless `force` is set. Never rejects. */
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
