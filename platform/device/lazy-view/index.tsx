import { worthRetrying } from '@app/device/network/reconnect'
import { isOutdated } from '@app/device/restart'
import { type ComponentType, useLayoutEffect, useState } from 'react'

/** Shown instead of a view while the view's code is loading, and if the code can't be loaded. */
export type Waiting = ComponentType<{ failed: boolean; retry(): void }>

/** Thrown if a newer version of the app has replaced the view's code on the server. The app must then be restarted. */
export class OutdatedView extends Error {}

const NEXT_TRY_MS = 3000

/**
 * Creates a view whose code is loaded when the view is first rendered. Until then, it shows `Waiting`. If loading fails, it lets
 * the customer retry, and also retries when the connection is back. Without `Waiting`, it shows nothing, and retries by itself.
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
    // A layout effect requests the code one frame earlier than an ordinary effect.
    useLayoutEffect(() => {
      if (state === 'loading') {
        preload().then(
          () => setState('loaded'),
          async () => setState((await isOutdated()) ? 'outdated' : 'failed'),
        )
      }
      if (state !== 'failed') return undefined
      if (Waiting) {
        void worthRetrying().then(() => setState(current => (current === 'failed' ? 'loading' : current)))
        return undefined
      }
      const timer = setTimeout(() => setState('loading'), NEXT_TRY_MS)
      return () => clearTimeout(timer)
    }, [state])
    if (View) return <View {...props} />
    if (state === 'outdated') throw new OutdatedView()
    return Waiting ? <Waiting failed={state === 'failed'} retry={() => setState('loading')} /> : null
  }
  return Object.assign(LazyView, { preload })
}
