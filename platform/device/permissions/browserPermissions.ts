import { storage } from '@app/device/storage'
import type { Result } from './dev'

type Feature = 'geolocation' | 'camera'

const states: Record<PermissionState, Result> = { granted: 'granted', prompt: 'denied', denied: 'blocked' }

/** Returns whether the browser offers the camera or position to this page. It only does so on https and localhost. */
function exists(feature: Feature): boolean {
  return feature === 'camera' ? !!navigator.mediaDevices : window.isSecureContext && !!navigator.geolocation
}

/** The camera's state on a computer without one. During development, it is "granted", because codes can be typed instead. */
const noCamera: Result = process.env.EXPO_PUBLIC_DEV ? 'granted' : 'unavailable'

const hasCamera = async () => (await navigator.mediaDevices.enumerateDevices()).some(({ kind }) => kind === 'videoinput')

export async function readState(feature: Feature): Promise<Result> {
  if (!exists(feature)) return 'unavailable'
  if (feature === 'camera' && !(await hasCamera())) return noCamera
  try {
    const { state } = await navigator.permissions.query({ name: feature })
    return states[state]
  } catch {
    // Some browsers don't reveal the state. With "denied", unlike "blocked", the app may still ask.
    return 'denied'
  }
}

/** Uses the camera or position once, so that the browser asks the customer. Web pages have no other way to ask for permission. */
export async function askBrowser(feature: Feature): Promise<Result> {
  if (!exists(feature)) return 'unavailable'
  const used = await (feature === 'camera' ? openCameraOnce() : readPositionOnce())
  return used ? 'granted' : readState(feature)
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
 * Returns the state of the permission for push messages. In browsers, push messages only exist during development, and this
 * permission is simulated.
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
