import { useEffect, useRef, useState } from 'react'

/** Follows a value: at once after a pause, then at most once in each span, ending with the last one. */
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
