import { createElement, type ReactElement, useCallback, useEffect, useState } from 'react'
import type { ToastOptions, ToastTypes } from './dev'

const loadDisplay = () => import('./ToastDisplay')
type Display = Awaited<ReturnType<typeof loadDisplay>>

/** By then the first screen is there, and the display's code comes before the connection may be lost. */
const LOAD_AFTER_MS = 10_000

let current: ToastOptions | null = null
/** There as long as it is drawn. */
let display: Display | undefined
/** Has the host draw the display, which waits for the first toast: the start is faster without it. */
let callForDisplay: (() => void) | undefined

/** The package repeats its last `onHide` when nothing shows, and forgets the one of a replaced toast. */
function reportGone(toast: ToastOptions | null): void {
  if (!toast || toast !== current) return
  current = null
  toast.onHide?.()
}

const showIn = ({ showToast }: Display, toast: ToastOptions) => showToast({ ...toast, onHide: () => reportGone(toast) })

/** One toast at a time: a new one takes the place of the last. One asked for before its host is drawn waits for it. */
export const toast = {
  show(options: ToastOptions): void {
    const replaced = current
    current = options
    if (display) showIn(display, options)
    else callForDisplay?.()
    replaced?.onHide?.()
  },
  hide(): void {
    const hidden = current
    if (!hidden) return
    display?.hideToast()
    reportGone(hidden)
  },
}

/** Draws the toasts; mounted once, high in the tree. */
export function ToastHost({ types }: { types: ToastTypes }): ReactElement | null {
  const [loaded, setLoaded] = useState<Display>()

  useEffect(() => {
    callForDisplay = () => void loadDisplay().then(setLoaded, toast.hide)
    if (current) callForDisplay()
    const timer = setTimeout(() => void loadDisplay().catch(() => undefined), LOAD_AFTER_MS)
    return () => {
      callForDisplay = undefined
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
