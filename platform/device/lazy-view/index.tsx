import { isOutdated } from '@app/device/restart'
import { type ComponentType, useLayoutEffect, useState } from 'react'

/** Shown while a view's code is loading, and if it can't be loaded. */
export type Waiting = ComponentType<{ failed: boolean; retry(): void }>

/** Thrown if the view's code no longer exists on the server, because it has a newer version. Only a restart helps. */
export class OutdatedView extends Error {}

const NEXT_TRY_MS = 3000

/**
 * Creates a view whose code is loaded when it is first rendered. Without `Waiting`, it shows nothing until then, and retries a
 * failed load by itself.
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
    // A layout effect sends the request one frame earlier than an effect.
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
