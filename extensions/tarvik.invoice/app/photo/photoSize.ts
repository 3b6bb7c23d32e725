import { platform } from '@app/device/platform'

/** Large enough to read the small print, small enough to send from the till. */
export const takenPhoto = () => (platform.os === 'ios' ? { quality: 0.7, width: 1080 } : { quality: 0.85, width: 2500 })

/** One from the customer's library. */
export const chosenPhoto = { maxWidth: 1920, maxHeight: 1920, quality: 0.7 }
