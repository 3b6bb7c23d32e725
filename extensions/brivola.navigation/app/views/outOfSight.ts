const isSkipped = globalThis.CSS?.supports('content-visibility', 'hidden')

/**
 * Screens that another one covers stay as they are, but out of reach of finger, keyboard and screen reader. Old browsers know
 * only the slower way.
 */
export const outOfSight: object = {
  pointerEvents: 'none',
  ...(isSkipped ? { contentVisibility: 'hidden' } : { visibility: 'hidden' }),
}
