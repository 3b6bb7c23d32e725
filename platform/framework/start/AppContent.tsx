import { Fragment, type ReactNode, useEffect } from 'react'
import { extractNamedExports } from '../extensions/namedExports'
import { placeOf, prioritizeItems } from '../extensions/priorities'
import type { App } from '../extensions/types'

/** What the extensions draw, side by side, inside the providers of all extensions. */
export function AppContent({ app, onMount }: { app: App; onMount: () => void }) {
  useEffect(onMount, [onMount])
  return wrapInProviders(app, drawExtensions(app))
}

function drawExtensions(app: App): ReactNode {
  const renders = Object.entries(extractNamedExports<(app: App) => ReactNode>(app.getExtensions(), 'render'))
  return renders
    .sort(([, a], [, b]) => placeOf(a) - placeOf(b))
    .map(([id, render]) => <Fragment key={id}>{render(app)}</Fragment>)
}

/** The earliest place ends up outermost. */
function wrapInProviders(app: App, content: ReactNode): ReactNode {
  const providers = Object.values(extractNamedExports<(children: ReactNode) => ReactNode>(app.getExtensions(), 'renderProvider'))
  return prioritizeItems(providers).reduceRight((children, provide) => provide(children), content)
}
