import { useEffect, useRef, useState } from 'react'

/** Returns a throttled copy of the value. It changes at most once per `span` ms, and always ends up with the latest value. */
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
