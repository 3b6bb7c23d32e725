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

/** Adds another extension's view. It blocks the app as long as `conditionResolver` returns true. */
export const addExternalBlockingView = (viewRenderer: () => unknown, conditionResolver: () => unknown) =>
  add(
    blockingViews,
    viewRenderer,
    conditionResolver,
    'Failed to add blocking view to authentication flow. Make sure that provided params are functions!',
  )

/** Adds another extension's view. It is shown when the app opens, but customers needn't close it to continue. */
export const addExternalNonBlockingView = (viewRenderer: () => unknown, conditionResolver: () => unknown) =>
  add(
    nonBlockingViews,
    viewRenderer,
    conditionResolver,
    'Failed to add non-blocking view to authentication flow. Make sure that provided params are functions!',
  )

export const getNeededBlockingView = () => blockingViews.find(({ isNeeded }) => isNeeded())

/** Shows the next non-blocking view that is needed, and returns false. Returns true once none is left. */
export function handleNonBlockingViews(): boolean {
  if (nonBlockingViewsCompleted) return true
  const needed = nonBlockingViews.find(({ isNeeded }) => isNeeded())
  needed?.show()
  nonBlockingViewsCompleted = !needed
  return nonBlockingViewsCompleted
}
