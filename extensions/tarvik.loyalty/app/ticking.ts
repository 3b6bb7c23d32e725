import { useEffect, useRef, useState } from 'react'

/** A value that follows the time. Whoever asks is drawn only when it has changed, not every second. */
export function useTicking<Value extends string | number>(read: () => Value): Value {
  const [value, setValue] = useState(read)
  const latest = useRef(read)
  latest.current = read
  useEffect(() => {
    const timer = setInterval(() => setValue(latest.current()), 1000)
    return () => clearInterval(timer)
  }, [])
  return value
}
