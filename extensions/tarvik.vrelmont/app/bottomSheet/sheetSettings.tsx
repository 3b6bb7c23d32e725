import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet'

const renderBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.3} accessible={false} />
)

/** How every sheet behaves until its caller says otherwise: closed, as high as its content, dragged down to close. */
export const sheetSettings = {
  index: -1,
  backdropComponent: renderBackdrop,
  enablePanDownToClose: true,
  enableDynamicSizing: true,
  accessible: false,
}
