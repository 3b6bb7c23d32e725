import { type ComponentType, useLayoutEffect, useState } from 'react'
import type { ScreenComponent } from '../extensions/types'

type LazyScreenView = ComponentType<{ failed: boolean; retry: () => void }>

let View: LazyScreenView = () => null

/** Sets what every lazy screen shows while its code loads, and when that has failed. */
export function setLazyScreenView(view: LazyScreenView): void {
  View = view
}

/** A screen whose code is loaded when it first draws, and stays loaded. */
export function lazyScreen<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  statics: Partial<ScreenComponent> = {},
): ComponentType<P> & { preload(): Promise<void> } {
  let Screen: ComponentType<P> | undefined
  let loading: Promise<void> | undefined

  function preload(): Promise<void> {
    loading ??= load().then(
      module => {
        Screen = module.default
      },
      error => {
        loading = undefined
        throw error
      },
    )
    return loading
  }

  function LazyScreen(props: P) {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(Screen ? 'loaded' : 'loading')
    // Before the browser paints: the request leaves one frame earlier.
    useLayoutEffect(() => {
      if (state !== 'loading') return
      preload().then(
        () => setState('loaded'),
        () => setState('failed'),
      )
    }, [state])
    return Screen ? <Screen {...props} /> : <View failed={state === 'failed'} retry={() => setState('loading')} />
  }
  return Object.assign(LazyScreen, statics, { preload })
}
