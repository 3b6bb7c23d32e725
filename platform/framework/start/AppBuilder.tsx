import { appState } from '@app/device/app-state'
import { restart } from '@app/device/restart'
import { type ComponentType, Fragment, type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { createApp, setRunningApp } from '../extensions/app'
import { exportsByPlace } from '../extensions/collect'
import type { App, AppProps, Registry } from '../extensions/types'
import { ErrorBoundary } from '../screens/ErrorBoundary'
import { callHooks, prepareExtensions } from './lifecycle'
import { OpenAgainView } from './OpenAgainView'

export class AppBuilder {
  private registry: Registry = {}

  setExtensions(registry: Registry): this {
    this.registry = registry
    return this
  }

  /** Does nothing: the navigation renders all headers. Kept because apps call it. */
  setRenderNavigationBar(_render: (props: object) => ReactNode): this {
    return this
  }

  build(): ComponentType<AppProps> {
    return createRoot(this.registry)
  }
}

/** Creates the root component. React mounts it twice in development, but the app starts only once. */
function createRoot(registry: Registry): ComponentType<AppProps> {
  const start = createStart(registry)

  return function Root(props) {
    const [app, setApp] = useState<App | 'failed'>()
    // The native app passes one props object per window, which doesn't change. The object identifies the window.
    const [given] = useState(props)
    useLayoutEffect(() => {
      // Android has closed the first window but kept the JavaScript running. Only a restart registers the listeners again and
      // reads the link that opened this window.
      if (!start.isFirst(given)) return whenInFront(restart)
      start.mount(given).then(setApp, () => setApp('failed'))
      return () => void start.unmount()
    }, [given])

    if (!app) return null
    if (app === 'failed') return <OpenAgainView />
    return (
      <ErrorBoundary fallback={() => <OpenAgainView />}>
        <AppContent app={app} onMount={start.finish} />
      </ErrorBoundary>
    )
  }
}

/** Runs `act` whenever the app is in the foreground. Android refuses to restart the JavaScript in the background. */
function whenInFront(act: () => void): () => void {
  if (appState.current() === 'active') act()
  return appState.on(state => {
    if (state === 'active') act()
  })
}

function createStart(registry: Registry) {
  let app: App
  let prepared: Promise<App> | undefined
  let finished = false
  let isMounted = false
  let first: AppProps | undefined

  return {
    isFirst(given: AppProps): boolean {
      first ??= given
      return first === given
    },
    mount(props: AppProps): Promise<App> {
      isMounted = true
      if (!prepared) {
        app = createApp(registry, props)
        setRunningApp(app)
        prepared = prepareExtensions(app).then(() => app)
      }
      return prepared
    },
    finish() {
      if (finished) return
      finished = true
      void callHooks(app, 'appDidMount').then(() => callHooks(app, 'appDidFinishLaunching'))
    },
    /** Waits for a microtask, as React may remount at once. A timer would not do: phones stop timers in the background. */
    async unmount() {
      isMounted = false
      await null
      if (!isMounted) await callHooks(app, 'appWillUnmount')
    },
  }
}

/** Renders the content of all extensions side by side, inside the providers of all extensions. */
function AppContent({ app, onMount }: { app: App; onMount: () => void }) {
  useEffect(onMount, [onMount])
  const content = exportsByPlace<(app: App) => ReactNode>(app, 'render').map(([id, render]) => (
    <Fragment key={id}>{render(app)}</Fragment>
  ))
  return wrapInProviders(app, content)
}

/** Nests the providers. The one with the lowest place is outermost. */
function wrapInProviders(app: App, content: ReactNode): ReactNode {
  const providers = exportsByPlace<(children: ReactNode) => ReactNode>(app, 'renderProvider')
  return providers.reduceRight((children, [, provide]) => provide(children), content)
}
