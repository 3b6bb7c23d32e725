import { variable } from '@app/kit'
import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet'
import { useState } from 'react'

/** Closes the sheet by touch alone; the keyboard and screen readers have the sheet's close button. */
const renderBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={0.3}
    accessible={false}
    accessibilityRole={null}
    accessibilityLabel={null}
  />
)

/** How every sheet behaves until its caller says otherwise: closed, as high as its content, dragged down to close. */
const sheetSettings = {
  index: -1,
  backdropComponent: renderBackdrop,
  enablePanDownToClose: true,
  enableDynamicSizing: true,
  accessible: false,
}

/** The settings in the theme's colours, and whether the sheet is open. */
export function useSheet({ index = -1, onAnimate, onChange }: Record<string, any>) {
  const [isOpen, setOpen] = useState(index >= 0)
  const settings = {
    ...sheetSettings,
    backgroundStyle: { backgroundColor: variable('backgroundColor') },
    handleIndicatorStyle: { backgroundColor: variable('text.color') },
  }
  const watching = {
    onAnimate(from: number, to: number, ...positions: number[]) {
      setOpen(to >= 0)
      onAnimate?.(from, to, ...positions)
    },
    onChange(position: number, ...details: unknown[]) {
      setOpen(position >= 0)
      onChange?.(position, ...details)
    },
  }
  return { isOpen, settings, watching }
}
