export const DAY_MS = 86_400_000

/** Phones correct their clocks by up to this amount by themselves. */
const TOLERANCE_MS = 5000

/**
 * Returns how many milliseconds ago a time was noted on this device. A time in the future was noted while the clock was ahead, so
 * its age is unknown: the result is NaN, for which all comparisons are false.
 */
export function ageOf(time: number): number {
  const age = Date.now() - time
  return age < -TOLERANCE_MS ? Number.NaN : Math.max(0, age)
}
