import { afterInteractions } from '@app/device/after-interactions'
import { useEffect, useState } from 'react'

interface Steps {
  first: number
  more: number
}

/** Returns how many parts of a long page to render: `first` at once, then `more` each time the app is idle. */
export function useGrowingNumber(total: number, { first, more }: Steps): number {
  const [number, setNumber] = useState(first)
  useEffect(() => (number < total ? afterInteractions(() => setNumber(number + more)) : undefined), [number, total, more])
  return number
}
