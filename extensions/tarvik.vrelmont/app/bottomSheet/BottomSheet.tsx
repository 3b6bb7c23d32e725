import GorhomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { sheetSettings } from './sheetSettings'

interface BottomSheetProps {
  ref?: Ref<any>
  children: ReactNode
  onChange?: (position: number) => void
  innerWrapperProps?: object
  [settingOfTheControl: string]: unknown
}

/** A plain sheet without a header; `tarvik.core-ui` has the one with header, close button and footer. */
export const BottomSheet = ({ children, innerWrapperProps, ...props }: BottomSheetProps) => (
  <GorhomSheet {...sheetSettings} {...props}>
    <BottomSheetScrollView contentContainerStyle={{}} {...innerWrapperProps}>
      {children}
    </BottomSheetScrollView>
  </GorhomSheet>
)
