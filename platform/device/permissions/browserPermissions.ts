import { storage } from '@app/device/storage'
import type { Result } from './dev'

type Feature = 'geolocation' | 'camera'

const states: Record<PermissionState, Result> = { granted: 'granted', prompt: 'denied', denied: 'blocked' }

/** Returns whether the browser offers the position to this page. It only does so on https and localhost. */
const hasPosition = () => window.isSecureContext && !!navigator.geolocation

/** Returns whether there is a camera. On pages without https, browsers hide it. */
const hasCamera = async () => (await navigator.mediaDevices?.enumerateDevices())?.some(({ kind }) => kind === 'videoinput')

export async function readState(feature: Feature): Promise<Result> {
  if (feature === 'geolocation' && !hasPosition()) return 'unavailable'
  // Then the app tries to open the camera, and explains why that has failed.
  if (feature === 'camera' && !(await hasCamera())) return 'granted'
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
  if (feature === 'geolocation' && !hasPosition()) return 'unavailable'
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
