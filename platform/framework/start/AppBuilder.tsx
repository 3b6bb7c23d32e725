import { appState } from '@app/device/app-state'
import { restart } from '@app/device/restart'
import { type ComponentType, Fragment, type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { createApp, setRunningApp } from '../extensions/app'
import { exportsByPlace } from '../extensions/collect'
import type { App, AppProps, Registry } from '../extensions/types'
import { ErrorBoundary } from '../screens/ErrorBoundary'
import { callHooks, prepareExtensions } from './lifecycle'
import { OpenAgainView } from './OpenAgainView'

/** Makes the app's root component out of its extensions. */
export class AppBuilder {
  private registry: Registry = {}

  setExtensions(registry: Registry): this {
    this.registry = registry
    return this
  }

  /** Accepted and never called: headers come from the navigation. */
  setRenderNavigationBar(_render: (props: object) => ReactNode): this {
    return this
  }

  build(): ComponentType<AppProps> {
    return createRoot(this.registry)
  }
}

/** The app's root component. In development React mounts it twice, the app starts once. */
function createRoot(registry: Registry): ComponentType<AppProps> {
  const start = createStart(registry)

  return function Root(props) {
    const [app, setApp] = useState<App | 'failed'>()
    // What the native shell passes is fixed for the run, and each window gets its own.
    const [given] = useState(props)
    useLayoutEffect(() => {
      // Android took the first window and kept the scripts. Only new ones listen again, and read what has opened this window.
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

/** Android refuses to start the scripts anew before. */
function whenInFront(act: () => void): () => void {
  if (appState.current() === 'active') act()
  return appState.on(state => state === 'active' && act())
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
    /** Not with a timer: on phones they stand still until the app is in front again. */
    async unmount() {
      isMounted = false
      await null
      if (!isMounted) await callHooks(app, 'appWillUnmount')
    },
  }
}

/** What the extensions draw, side by side, inside the providers of all extensions. */
function AppContent({ app, onMount }: { app: App; onMount: () => void }) {
  useEffect(onMount, [onMount])
  const content = exportsByPlace<(app: App) => ReactNode>(app, 'render').map(([id, render]) => (
    <Fragment key={id}>{render(app)}</Fragment>
  ))
  return wrapInProviders(app, content)
}

/** The earliest place ends up outermost. */
function wrapInProviders(app: App, content: ReactNode): ReactNode {
  const providers = exportsByPlace<(children: ReactNode) => ReactNode>(app, 'renderProvider')
  return providers.reduceRight((children, [, provide]) => provide(children), content)
}
