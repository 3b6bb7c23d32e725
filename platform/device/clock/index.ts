export const DAY_MS = 86_400_000

/** Phones correct their clocks by so much on their own. */
const TOLERANCE_MS = 5000

/**
 * How many milliseconds ago something was noted by this device's clock. A time that lies in the future was noted by a clock that was
 * ahead, and says nothing: its age is NaN, which is neither less nor more than anything.
 */
export function ageOf(time: number): number {
  const age = Date.now() - time
  return age < -TOLERANCE_MS ? Number.NaN : Math.max(0, age)
}
