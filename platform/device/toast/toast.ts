import { createElement, type ReactElement, useCallback, useEffect, useState } from 'react'
import type { ToastOptions, ToastTypes } from './dev'

const loadDisplay = () => import('./ToastDisplay')
type Display = Awaited<ReturnType<typeof loadDisplay>>

/** Late enough not to slow down the first screen, and early enough to have the code before the connection may be lost. */
const LOAD_AFTER_MS = 10_000

let current: ToastOptions | null = null
/** Set while the display is mounted. */
let display: Display | undefined
/** Tells the host to load the display. That waits for the first toast, to make the start faster. */
let requestDisplay: (() => void) | undefined

/**
 * Reports a toast's end once. The package calls the last `onHide` again if no toast is visible, and never calls that of a
 * replaced toast.
 */
function reportGone(toast: ToastOptions | null): void {
  if (!toast || toast !== current) return
  current = null
  toast.onHide?.()
}

const showIn = ({ showToast }: Display, toast: ToastOptions) => showToast({ ...toast, onHide: () => reportGone(toast) })

/** Shows one toast at a time, so a new one replaces the last. Toasts shown before the host is mounted wait for it. */
export const toast = {
  show(options: ToastOptions): void {
    const replaced = current
    current = options
    if (display) showIn(display, options)
    else requestDisplay?.()
    replaced?.onHide?.()
  },
  hide(): void {
    const hidden = current
    if (!hidden) return
    display?.hideToast()
    reportGone(hidden)
  },
}

/** Shows the toasts. Mount it once, near the root. */
export function ToastHost({ types }: { types: ToastTypes }): ReactElement | null {
  const [loaded, setLoaded] = useState<Display>()

  useEffect(() => {
    requestDisplay = () => void loadDisplay().then(setLoaded, toast.hide)
    if (current) requestDisplay()
    const timer = setTimeout(() => void loadDisplay().catch(() => undefined), LOAD_AFTER_MS)
    return () => {
      requestDisplay = undefined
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
