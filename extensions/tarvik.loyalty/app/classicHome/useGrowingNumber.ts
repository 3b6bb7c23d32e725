import { afterInteractions } from '@app/device/after-interactions'
import { useEffect, useState } from 'react'

interface Steps {
  first: number
  more: number
}

/** How many parts of a long page to draw: the first ones at once, the others while nothing else happens. */
export function useGrowingNumber(total: number, { first, more }: Steps): number {
  const [number, setNumber] = useState(first)
  useEffect(() => (number < total ? afterInteractions(() => setNumber(number + more)) : undefined), [number, total, more])
  return number
}
