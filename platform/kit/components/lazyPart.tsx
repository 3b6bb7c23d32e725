import { type ComponentType, useEffect, useState } from 'react'

const NEXT_TRY_MS = 3000

/** A part of a screen whose code is loaded when it first draws. Nothing shows until then; a failed load is tried again. */
export function lazyPart<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  let Part: ComponentType<Props> | undefined

  return function LazyPart(props: Props) {
    const [tries, setTries] = useState(0)
    useEffect(() => {
      if (Part) return undefined
      let timer: ReturnType<typeof setTimeout> | undefined
      let isMounted = true
      const draw = () => isMounted && setTries(tries + 1)
      load().then(
        loaded => {
          Part = loaded
          draw()
        },
        () => {
          timer = setTimeout(draw, NEXT_TRY_MS)
        },
      )
      return () => {
        isMounted = false
        clearTimeout(timer)
      }
    }, [tries])
    return Part ? <Part {...props} /> : null
  }
}
