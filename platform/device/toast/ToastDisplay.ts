import { createElement, type ReactElement, useEffect, useMemo } from 'react'
import Display, { type ToastConfig } from 'react-native-toast-message'
import type { ToastOptions, ToastTypes } from './dev'

export const showToast = (options: ToastOptions) => Display.show(options)
export const hideToast = () => Display.hide()

function toConfig(types: ToastTypes): ToastConfig {
  // `Type` is rendered as an element, not called as a function, so that each type can use hooks.
  const entries = Object.entries(types).map(([name, Type]) => [
    name,
    ({ props }: { props: object }) => createElement(Type, props),
  ])
  return Object.fromEntries(entries)
}

export function ToastDisplay({ types, onReady }: { types: ToastTypes; onReady: () => () => void }): ReactElement {
  const config = useMemo(() => toConfig(types), [types])
  useEffect(onReady, [onReady])
  return createElement(Display, { config })
}
