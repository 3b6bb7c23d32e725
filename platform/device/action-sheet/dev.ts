import { addControl } from '@app/device/dev'
import { createElement, Fragment, type ReactElement, type ReactNode } from 'react'

type ActionSheetControl = {
  options: string[] | null
  choose(index: number): void
}

declare module '@app/device/dev' {
  interface Dev {
    actionSheet: ActionSheetControl
  }
}

const control = addControl('actionSheet', () => ({
  options: null,
  choose() {
    throw new Error('No action sheet is open')
  },
}))

export function showActionSheet(options: string[], _cancelIndex: number): Promise<number> {
  return new Promise(resolve => {
    const closed = control.choose
    control.options = options
    control.choose = index => {
      control.options = null
      control.choose = closed
      resolve(index)
    }
  })
}

export const ActionSheetProvider = ({ children }: { children: ReactNode }): ReactElement =>
  createElement(Fragment, null, children)
