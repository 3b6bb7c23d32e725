import { variable } from '@app/kit'
import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet'
import { useState } from 'react'
import { runOnJS, useAnimatedReaction, useSharedValue } from 'react-native-reanimated'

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

/** The settings in the theme's colours, and whether anything of the sheet shows. */
export function useSheet({ index = -1, animatedIndex }: Record<string, any>) {
  const [isOpen, setOpen] = useState(index >= 0)
  const ownIndex = useSharedValue(index)
  // Not told by `onChange`: a sheet that is closed while it still comes up has never had another index than "closed".
  const shownIndex = animatedIndex ?? ownIndex
  useAnimatedReaction(
    () => shownIndex.value > -1,
    (isShown, wasShown) => {
      if (isShown !== wasShown) runOnJS(setOpen)(isShown)
    },
  )
  const settings = {
    ...sheetSettings,
    animatedIndex: shownIndex,
    backgroundStyle: { backgroundColor: variable('backgroundColor') },
    handleIndicatorStyle: { backgroundColor: variable('text.color') },
  }
  return { isOpen, settings }
}
