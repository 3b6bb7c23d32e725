interface ExternalView {
  show: () => unknown
  isNeeded: () => unknown
}

const blockingViews: ExternalView[] = []
const nonBlockingViews: ExternalView[] = []
let nonBlockingViewsCompleted = false

function add(views: ExternalView[], show: ExternalView['show'], isNeeded: ExternalView['isNeeded'], warning: string) {
  if (typeof show !== 'function' || typeof isNeeded !== 'function') return console.warn(warning)
  views.push({ show, isNeeded })
}

/** Another extension's view that keeps the customer from the app as long as it is needed. */
export const addExternalBlockingView = (viewRenderer: () => unknown, conditionResolver: () => unknown) =>
  add(
    blockingViews,
    viewRenderer,
    conditionResolver,
    'Failed to add blocking view to authentication flow. Make sure that provided params are functions!',
  )

/** Another extension's view that is shown once the app opens, without stopping what follows. */
export const addExternalNonBlockingView = (viewRenderer: () => unknown, conditionResolver: () => unknown) =>
  add(
    nonBlockingViews,
    viewRenderer,
    conditionResolver,
    'Failed to add non-blocking view to authentication flow. Make sure that provied params are functions!',
  )

export const getNeededBlockingView = () => blockingViews.find(({ isNeeded }) => isNeeded())

/** Shows the first view that is needed. True when there was none, and from then on. */
export function handleNonBlockingViews(): boolean {
  if (nonBlockingViewsCompleted) return true
  const needed = nonBlockingViews.find(({ isNeeded }) => isNeeded())
  needed?.show()
  nonBlockingViewsCompleted = !needed
  return nonBlockingViewsCompleted
}
