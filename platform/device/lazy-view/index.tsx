import { isOutdated } from '@app/device/restart'
import { type ComponentType, useLayoutEffect, useState } from 'react'

/** Shows in place of a view whose code is on its way, or could not be loaded. */
export type Waiting = ComponentType<{ failed: boolean; retry(): void }>

/** Thrown in place of a view that a newer version has taken from the server. Only a new start brings it. */
export class OutdatedView extends Error {}

const NEXT_TRY_MS = 3000

/**
 * A view whose code is loaded when it first draws, and stays loaded. Without `Waiting` nothing shows until then, and a
 * failed load is tried again by itself.
 */
export function lazyView<Props extends object>(load: () => Promise<ComponentType<Props>>, Waiting?: Waiting) {
  let View: ComponentType<Props> | undefined
  let loading: Promise<void> | undefined

  function preload(): Promise<void> {
    loading ??= load().then(
      loaded => {
        View = loaded
      },
      error => {
        loading = undefined
        throw error
      },
    )
    return loading
  }

  function LazyView(props: Props) {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed' | 'outdated'>(View ? 'loaded' : 'loading')
    // Before the browser paints: the request leaves one frame earlier.
    useLayoutEffect(() => {
      if (state === 'loading') {
        preload().then(
          () => setState('loaded'),
          async () => setState((await isOutdated()) ? 'outdated' : 'failed'),
        )
      }
      if (state !== 'failed' || Waiting) return undefined
      const timer = setTimeout(() => setState('loading'), NEXT_TRY_MS)
      return () => clearTimeout(timer)
    }, [state])
    if (View) return <View {...props} />
    if (state === 'outdated') throw new OutdatedView()
    return Waiting ? <Waiting failed={state === 'failed'} retry={() => setState('loading')} /> : null
  }
  return Object.assign(LazyView, { preload })
}
