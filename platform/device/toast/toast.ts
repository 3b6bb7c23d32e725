import { createElement, type ReactElement, useEffect, useState } from 'react'
import { display, hideDisplayed, ToastDisplay } from './ToastDisplay'
import type { ToastOptions, ToastTypes } from './types'

let current: ToastOptions | null = null
let displayIsReady = false
/** Has the host draw the display, which waits for the first toast: the start is faster without it. */
let callForDisplay: (() => void) | undefined

/** The package repeats its last `onHide` when nothing shows, and forgets the one of a replaced toast. */
function reportGone(toast: ToastOptions | null): void {
  if (!toast || toast !== current) return
  current = null
  toast.onHide?.()
}

const displayToast = (toast: ToastOptions) => display({ ...toast, onHide: () => reportGone(toast) })

/** One toast at a time: a new one takes the place of the last. One asked for before its host is drawn waits for it. */
export const toast = {
  show(options: ToastOptions): void {
    const replaced = current
    current = options
    if (displayIsReady) displayToast(options)
    else callForDisplay?.()
    replaced?.onHide?.()
  },
  hide(): void {
    const hidden = current
    if (!hidden) return
    if (displayIsReady) hideDisplayed()
    reportGone(hidden)
  },
}

function startDisplay() {
  displayIsReady = true
  if (current) displayToast(current)
  return () => {
    displayIsReady = false
  }
}

/** Draws the toasts; mounted once, high in the tree. */
export function ToastHost({ types }: { types: ToastTypes }): ReactElement | null {
  const [isNeeded, setNeeded] = useState(current !== null)
  useEffect(() => {
    callForDisplay = () => setNeeded(true)
    if (current) setNeeded(true)
    return () => {
      callForDisplay = undefined
    }
  }, [])
  return isNeeded ? createElement(ToastDisplay, { types, onReady: startDisplay }) : null
}
