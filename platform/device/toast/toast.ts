import { createElement, type ReactElement, useCallback, useEffect, useState } from 'react'
import type { ToastOptions, ToastTypes } from './dev'

const loadDisplay = () => import('./ToastDisplay')
type Display = Awaited<ReturnType<typeof loadDisplay>>

/**
 * Delay after the app start until the code for toasts is loaded. Loading it earlier would slow down the first screen. Loading it
 * only when it is needed could fail, because the customer may be offline by then.
 */
const LOAD_AFTER_MS = 10_000

let current: ToastOptions | null = null
/** Undefined until the component that shows toasts is mounted. */
let display: Display | undefined
/** Mounts the component that shows toasts. Only called when the first toast is shown, so that the app starts faster. */
let mountDisplay: (() => void) | undefined

/** Calls a toast's `onHide`, but only once, because the package may report the same toast twice. */
function reportHidden(toast: ToastOptions | null): void {
  if (!toast || toast !== current) return
  current = null
  toast.onHide?.()
}

const showIn = ({ showToast }: Display, toast: ToastOptions) => showToast({ ...toast, onHide: () => reportHidden(toast) })

/** Shows one toast at a time: a new one replaces the last. If `ToastHost` isn't mounted yet, the toast appears later. */
export const toast = {
  show(options: ToastOptions): void {
    const replaced = current
    current = options
    if (display) showIn(display, options)
    else mountDisplay?.()
    replaced?.onHide?.()
  },
  hide(): void {
    const hidden = current
    if (!hidden) return
    display?.hideToast()
    reportHidden(hidden)
  },
}

/** Renders the toasts. Mount it once, near the root component. */
export function ToastHost({ types }: { types: ToastTypes }): ReactElement | null {
  const [loaded, setLoaded] = useState<Display>()

  useEffect(() => {
    mountDisplay = () => void loadDisplay().then(setLoaded, toast.hide)
    if (current) mountDisplay()
    const timer = setTimeout(() => void loadDisplay().catch(() => undefined), LOAD_AFTER_MS)
    return () => {
      mountDisplay = undefined
      clearTimeout(timer)
    }
  }, [])

  const start = useCallback(() => {
    display = loaded
    if (loaded && current) showIn(loaded, current)
    return () => {
      display = undefined
    }
  }, [loaded])

  return loaded ? createElement(loaded.ToastDisplay, { types, onReady: start }) : null
}
