import { useEffect, useEffectEvent, useRef } from 'react'

/**
 * Calls `onDismiss` if a dialog disappears without an answer. Android's back button, for example, only unmounts it.
 *
 * Call the returned function when the customer answers. It returns false if they already have, as with the second half of a double
 * tap.
 */
export function useAnswer(onDismiss: () => void): () => boolean {
  const hasAnswered = useRef(false)
  function answer() {
    const isFirst = !hasAnswered.current
    hasAnswered.current = true
    return isFirst
  }
  const leave = useEffectEvent(() => {
    if (answer()) onDismiss()
  })
  useEffect(() => () => leave(), [])
  return answer
}
