import { createElement, type ReactElement, useEffect, useMemo } from 'react'
import Display, { type ToastConfig } from 'react-native-toast-message'
import type { ToastOptions, ToastTypes } from './types'

let current: ToastOptions | null = null
let hostIsMounted = false

/** The package repeats its last `onHide` when nothing shows, and forgets the one of a replaced toast. */
function reportGone(toast: ToastOptions | null): void {
  if (!toast || toast !== current) return
  current = null
  toast.onHide?.()
}

function display(toast: ToastOptions): void {
  Display.show({ ...toast, onHide: () => reportGone(toast) })
}

/** One toast at a time: a new one takes the place of the last. One asked for before its host is drawn waits for it. */
export const toast = {
  show(options: ToastOptions): void {
    const replaced = current
    current = options
    if (hostIsMounted) display(options)
    replaced?.onHide?.()
  },
  hide(): void {
    const hidden = current
    if (!hidden) return
    Display.hide()
    reportGone(hidden)
  },
}

function toConfig(types: ToastTypes): ToastConfig {
  // An element, not a call: each type keeps its own hooks.
  const entries = Object.entries(types).map(([name, Type]) => [
    name,
    ({ props }: { props: object }) => createElement(Type, props),
  ])
  return Object.fromEntries(entries)
}

/** Draws the toasts; mounted once, high in the tree. */
export function ToastHost({ types }: { types: ToastTypes }): ReactElement {
  const config = useMemo(() => toConfig(types), [types])
  useEffect(() => {
    hostIsMounted = true
    if (current) display(current)
    return () => {
      hostIsMounted = false
    }
  }, [])
  return createElement(Display, { config })
}
