import { type ComponentType, useLayoutEffect, useState } from 'react'
import { createApp } from '../extensions/createApp'
import { setRunningApp } from '../extensions/runningApp'
import type { App, AppProps, Registry } from '../extensions/types'
import { ErrorBoundary } from '../screens/ErrorBoundary'
import { AppContent } from './AppContent'
import { callHooks, prepareExtensions } from './lifecycle'
import { OpenAgainView } from './OpenAgainView'

/** The app's root component. React may mount it twice, the app starts once. */
export function createRoot(registry: Registry): ComponentType<AppProps> {
  const start = createStart(registry)

  return function Root(props) {
    const [app, setApp] = useState<App | 'failed'>()
    // biome-ignore lint/correctness/useExhaustiveDependencies: what the native shell passes is fixed for the run
    useLayoutEffect(() => {
      start.mount(props).then(setApp, () => setApp('failed'))
      return start.unmount
    }, [])

    if (!app) return null
    if (app === 'failed') return <OpenAgainView />
    return (
      <ErrorBoundary fallback={<OpenAgainView />}>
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
      callHooks(app, 'appDidMount')
      callHooks(app, 'appDidFinishLaunching')
    },
    /** Waits a moment: in development React takes the root off and mounts it again at once. */
    unmount() {
      leaving = setTimeout(() => callHooks(app, 'appWillUnmount'))
    },
  }
}
