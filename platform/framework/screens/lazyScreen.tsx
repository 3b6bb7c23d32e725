import { type ComponentType, useLayoutEffect, useState } from 'react'
import type { ScreenComponent } from '../extensions/types'
import { copyStatics } from './copyStatics'
import { ErrorBoundary, StandIn } from './ErrorBoundary'

type Lazy<Props> = ComponentType<Props> & { preload(): Promise<void> }

const PART_RETRY_MS = 3000

/** A screen whose code is loaded when it first draws, and stays loaded. When it fails, the rest of the app goes on. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  statics: Partial<ScreenComponent> = {},
): Lazy<Props> => lazy(async () => (await load()).default, statics)

/**
 * The same for a part of a screen. Nothing shows until its code is there, and a failed load is tried again by itself.
 * Among an extension's `screens` it is known by its name, but nobody can go there.
 */
export const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>): Lazy<Props> =>
  lazy(load, { isPart: true })

function lazy<Props extends object>(load: () => Promise<ComponentType<Props>>, statics: Partial<ScreenComponent>): Lazy<Props> {
  const { isPart } = statics
  let Loaded: ComponentType<Props> | undefined
  let loading: Promise<void> | undefined

  function preload(): Promise<void> {
    loading ??= load().then(
      component => {
        Loaded = component
        copyStatics(component, LazyComponent, LazyComponent)
      },
      error => {
        loading = undefined
        throw error
      },
    )
    return loading
  }

  function LazyComponent(props: Props) {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(Loaded ? 'loaded' : 'loading')
    const retry = () => setState('loading')
    // Before the browser paints: the request leaves one frame earlier.
    useLayoutEffect(() => {
      if (state === 'failed' && isPart) {
        const timer = setTimeout(() => setState('loading'), PART_RETRY_MS)
        return () => clearTimeout(timer)
      }
      if (state === 'loading') {
        preload().then(
          () => setState('loaded'),
          () => setState('failed'),
        )
      }
      return undefined
    }, [state])

    if (!Loaded) return isPart ? null : <StandIn failed={state === 'failed'} retry={retry} />
    const { closeModal: close } = props as { closeModal?: () => void }
    return (
      <ErrorBoundary fallback={tryAgain => <StandIn failed broken isPart={isPart} retry={tryAgain} close={close} />}>
        <Loaded {...props} />
      </ErrorBoundary>
    )
  }
  return Object.assign(LazyComponent, statics, { preload })
}
