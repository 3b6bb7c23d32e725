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

/** The app's root component. React may mount it twice, the app starts once. */
function createRoot(registry: Registry): ComponentType<AppProps> {
  const start = createStart(registry)

  return function Root(props) {
    const [app, setApp] = useState<App | 'failed'>()
    // What the native shell passes is fixed for the run.
    const [given] = useState(props)
    useLayoutEffect(() => {
      start.mount(given).then(setApp, () => setApp('failed'))
      return start.unmount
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

function createStart(registry: Registry) {
  let app: App
  let prepared: Promise<App> | undefined
  let finished = false
  let leaving: ReturnType<typeof setTimeout> | undefined

  return {
    mount(props: AppProps): Promise<App> {
      clearTimeout(leaving)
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
    /** Waits a moment: in development React takes the root off and mounts it again at once. */
    unmount() {
      leaving = setTimeout(() => callHooks(app, 'appWillUnmount'))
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
