import { Fragment, type ReactNode, useEffect } from 'react'
import type { App } from '../extensions/types'
import { exportsByPlace } from './exportsByPlace'

/** What the extensions draw, side by side, inside the providers of all extensions. */
export function AppContent({ app, onMount }: { app: App; onMount: () => void }) {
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
