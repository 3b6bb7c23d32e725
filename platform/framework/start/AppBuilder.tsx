import { appState } from '@app/device/app-state'
import { restart } from '@app/device/restart'
import { type ComponentType, Fragment, type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { createApp, setRunningApp } from '../extensions/app'
import { exportsByPriority } from '../extensions/collect'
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

  /** Does nothing, because the navigation renders all headers. Kept because `app/start/Root.tsx` calls it. */
  setRenderNavigationBar(_render: (props: object) => ReactNode): this {
    return this
  }

  build(): ComponentType<AppProps> {
    return createRoot(this.registry)
  }
}

/** Creates the root component. In development, React mounts it twice, but the extensions are only started once. */
function createRoot(registry: Registry): ComponentType<AppProps> {
  const start = createStart(registry)

  return function Root(props) {
    const [app, setApp] = useState<App>()
    const [failure, setFailure] = useState<{ error: unknown }>()
    // Each native window always passes its own props object, so a new object means a new window.
    const [windowProps] = useState(props)
    useLayoutEffect(() => {
      // Android has closed the app's window and opened a new one, while the JavaScript kept running. Restarts the JavaScript, to
      // add all listeners again and to read the link that opened the new window.
      if (!start.isFirst(windowProps)) return restartInForeground()
      start.mount(windowProps).then(setApp, error => setFailure({ error }))
      return () => void start.unmount()
    }, [windowProps])

    if (failure) return <OpenAgainView error={failure.error} />
    if (!app) return null
    return (
      <ErrorBoundary fallback={(_, error) => <OpenAgainView error={error} />}>
        <AppContent app={app} onMount={start.finish} />
      </ErrorBoundary>
    )
  }
}

/** Restarts the JavaScript as soon as the app is in the foreground. Android can't restart it in the background. */
function restartInForeground(): () => void {
  if (appState.current() === 'active') restart()
  return appState.on(state => {
    if (state === 'active') restart()
  })
}

function createStart(registry: Registry) {
  let app: App
  let prepared: Promise<App> | undefined
  let finished = false
  let isMounted = false
  let firstWindow: AppProps | undefined

  return {
    isFirst(windowProps: AppProps): boolean {
      firstWindow ??= windowProps
      return firstWindow === windowProps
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
    /** Ends the app, unless React mounts it again immediately. */
    async unmount() {
      isMounted = false
      await null
      if (!isMounted) await callHooks(app, 'appWillUnmount')
    },
  }
}

/** Shows the results of all extensions' `render` functions side by side, inside the providers of all extensions. */
function AppContent({ app, onMount }: { app: App; onMount: () => void }) {
  useEffect(onMount, [onMount])
  const content = exportsByPriority<(app: App) => ReactNode>(app, 'render').map(([id, render]) => (
    <Fragment key={id}>{render(app)}</Fragment>
  ))
  return wrapInProviders(app, content)
}

/** Wraps the content in the providers of all extensions. The one with the lowest priority number is the outermost. */
function wrapInProviders(app: App, content: ReactNode): ReactNode {
  const providers = exportsByPriority<(children: ReactNode) => ReactNode>(app, 'renderProvider')
  return providers.reduceRight((children, [, provide]) => provide(children), content)
}
