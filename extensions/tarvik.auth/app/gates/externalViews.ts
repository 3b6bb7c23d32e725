interface ExternalView {
  show: () => unknown
  isNeeded: () => unknown
}

const blockingViews: ExternalView[] = []
const nonBlockingViews: ExternalView[] = []
let nonBlockingViewsCompleted = false

const adderTo = (views: ExternalView[], kind: string) => (show: ExternalView['show'], isNeeded: ExternalView['isNeeded']) => {
  if (typeof show === 'function' && typeof isNeeded === 'function') views.push({ show, isNeeded })
  else console.warn(`Failed to add ${kind} view to authentication flow. Make sure that provided params are functions!`)
}

/** Adds another extension's view. It blocks the app as long as `isNeeded` returns true. */
export const addExternalBlockingView = adderTo(blockingViews, 'blocking')

/** Adds another extension's view. It is shown when the app opens, but customers needn't close it to continue. */
export const addExternalNonBlockingView = adderTo(nonBlockingViews, 'non-blocking')

export const getNeededBlockingView = () => blockingViews.find(({ isNeeded }) => isNeeded())

/** Shows the next non-blocking view that is needed, and returns false. Returns true once none is left. */
export function handleNonBlockingViews(): boolean {
  if (nonBlockingViewsCompleted) return true
  const needed = nonBlockingViews.find(({ isNeeded }) => isNeeded())
  needed?.show()
  nonBlockingViewsCompleted = !needed
  return nonBlockingViewsCompleted
}
