import { platform } from '@app/device/platform'

/** Large enough to read small print, and small enough to send over a shop's slow connection. */
export const takenPhoto = () => (platform.os === 'ios' ? { quality: 0.7, width: 1080 } : { quality: 0.85, width: 2500 })

/** The largest size for a photo from the customer's library. */
export const chosenPhoto = { maxWidth: 1920, maxHeight: 1920, quality: 0.7 }
