import GorhomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet'
import { type ReactNode, type Ref, type RefObject, useRef } from 'react'
import { SheetFrame } from './SheetFrame'
import { useSheet } from './sheetSettings'

interface BottomSheetProps {
  ref?: Ref<any>
  children: ReactNode
  onChange?: (position: number) => void
  innerWrapperProps?: object
  [settingOfTheControl: string]: unknown
}

/** A plain sheet without a header; `tarvik.core-ui` has the one with header, close button and footer. */
export function BottomSheet({ ref, children, innerWrapperProps, ...props }: BottomSheetProps) {
  const own = useRef<any>(null)
  const sheet = (ref as RefObject<any>) ?? own
  const { isOpen, settings } = useSheet(props)
  return (
    <SheetFrame isOpen={isOpen} close={() => sheet.current?.forceClose()}>
      <GorhomSheet {...settings} {...props} ref={sheet}>
        <BottomSheetScrollView contentContainerStyle={{}} {...innerWrapperProps}>
          {children}
        </BottomSheetScrollView>
      </GorhomSheet>
    </SheetFrame>
  )
}
