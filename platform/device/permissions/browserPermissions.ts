import { storage } from '@app/device/storage'
import type { Result } from './dev'

type Sense = 'geolocation' | 'camera'

const states: Record<PermissionState, Result> = { granted: 'granted', prompt: 'denied', denied: 'blocked' }

/** Browsers provide camera and position only on https and localhost. */
function exists(sense: Sense): boolean {
  return sense === 'camera' ? !!navigator.mediaDevices : window.isSecureContext && !!navigator.geolocation
}

/** The result on a device without a camera. In development it is "granted", because codes can be typed instead. */
const noCamera: Result = process.env.EXPO_PUBLIC_DEV ? 'granted' : 'unavailable'

const hasCamera = async () => (await navigator.mediaDevices.enumerateDevices()).some(({ kind }) => kind === 'videoinput')

export async function readState(sense: Sense): Promise<Result> {
  if (!exists(sense)) return 'unavailable'
  if (sense === 'camera' && !(await hasCamera())) return noCamera
  try {
    const { state } = await navigator.permissions.query({ name: sense })
    return states[state]
  } catch {
    // Some browsers can't tell the state for the camera. "denied" means that the app may ask.
    return 'denied'
  }
}

/** Web pages can't request a permission. Using the camera or position once makes the browser ask the customer. */
export async function askBrowser(sense: Sense): Promise<Result> {
  if (!exists(sense)) return 'unavailable'
  const used = await (sense === 'camera' ? openCameraOnce() : readPositionOnce())
  return used ? 'granted' : readState(sense)
}

async function openCameraOnce(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    for (const track of stream.getTracks()) track.stop()
    return true
  } catch {
    return false
  }
}

function readPositionOnce(): Promise<boolean> {
  return new Promise(resolve => {
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      () => resolve(false),
      { maximumAge: Number.POSITIVE_INFINITY, timeout: 10_000 },
    )
  })
}

const key = 'dev.notifications'

/**
 * In browsers, push messages only exist in development, and so does their permission. `push/dev.ts` reads its state with
 * `checkNotifications`.
 */
export async function notificationState(): Promise<Result> {
  if (!process.env.EXPO_PUBLIC_DEV) return 'unavailable'
  if (globalThis.devDevice?.notifications === 'blocked') return 'blocked'
  return (await storage.getItem(key)) === 'granted' ? 'granted' : 'denied'
}

export async function askForNotifications(): Promise<Result> {
  if ((await notificationState()) === 'denied') await storage.setItem(key, 'granted')
  return notificationState()
}
