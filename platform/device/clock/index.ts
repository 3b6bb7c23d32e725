export const DAY_MS = 86_400_000

/** Phones regularly correct their clocks by up to this amount. */
const TOLERANCE_MS = 5000

/**
 * Returns how many milliseconds ago a time was stored on this device. If the time is in the future, the clock was ahead when the
 * time was stored, and its age is unknown. Then the result is NaN, for which all comparisons are false.
 */
export function ageOf(time: number): number {
  const age = Date.now() - time
  return age < -TOLERANCE_MS ? Number.NaN : Math.max(0, age)
}
