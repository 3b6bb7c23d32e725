export const DAY_MS = 86_400_000

/** Phones regularly correct their clocks by up to this amount. */
const TOLERANCE_MS = 5000

/**
 * Returns how many milliseconds have passed since `time`. Returns NaN if `time` is more than a few seconds in the future, because
 * the clock was wrong.
 */
export function ageOf(time: number): number {
  const age = Date.now() - time
  return age < -TOLERANCE_MS ? Number.NaN : Math.max(0, age)
}
