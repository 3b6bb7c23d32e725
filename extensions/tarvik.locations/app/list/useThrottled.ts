import { useEffect, useRef, useState } from 'react'

/** Returns a throttled value: it changes at once after a pause, then at most once per `span` ms. The last change always arrives. */
export function useThrottled<Value>(value: Value, span: number): Value {
  const [shown, setShown] = useState(value)
  const changedAt = useRef(Number.NEGATIVE_INFINITY)
  useEffect(() => {
    const follow = () => {
      changedAt.current = performance.now()
      setShown(value)
    }
    const rest = changedAt.current + span - performance.now()
    if (rest <= 0) return follow()
    const timer = setTimeout(follow, rest)
    return () => clearTimeout(timer)
  }, [value, span])
  return shown
}
