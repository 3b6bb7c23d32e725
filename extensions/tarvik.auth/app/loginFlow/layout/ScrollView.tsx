import { KeyboardAwareScrollView } from '@app/kit'
import type { ComponentProps } from 'react'

type Props = ComponentProps<typeof KeyboardAwareScrollView> &
  Record<'openBottomSheet' | 'closeBottomSheet' | 'isEditMode', unknown>

/** Scrolls what stands in it, and keeps the field that is typed in above the keyboard. */
export const ScrollView = ({ openBottomSheet, closeBottomSheet, isEditMode, ...props }: Props) => (
  <KeyboardAwareScrollView {...props} />
)
