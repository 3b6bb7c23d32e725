import { createElement, type ReactElement, useEffect, useMemo, useState } from 'react'
import Display, { type ToastConfig } from 'react-native-toast-message'
import type { ToastOptions, ToastTypes } from './dev'

export const showToast = (options: ToastOptions) => Display.show(options)
export const hideToast = () => Display.hide()

const SLIDE_MS = 500

/** Removes a closed toast when it has left the screen. The package only makes it invisible, so browsers would still read it out. */
function Closing({ isVisible, children }: { isVisible: boolean; children: ReactElement }) {
  const [isGone, setGone] = useState(false)
  useEffect(() => {
    if (isVisible) return setGone(false)
    const timer = setTimeout(() => setGone(true), SLIDE_MS)
    return () => clearTimeout(timer)
  }, [isVisible])
  return isGone ? null : children
}

function toConfig(types: ToastTypes): ToastConfig {
  // `Type` is rendered as an element, not called as a function, so that each type can use hooks.
  const entries = Object.entries(types).map(([name, Type]) => [
    name,
    ({ props, isVisible }: { props: object; isVisible: boolean }) =>
      createElement(Closing, { isVisible, children: createElement(Type, props) }),
  ])
  return Object.fromEntries(entries)
}

export function ToastDisplay({ types, onReady }: { types: ToastTypes; onReady: () => () => void }): ReactElement {
  const config = useMemo(() => toConfig(types), [types])
  useEffect(onReady, [onReady])
  return createElement(Display, { config })
}
