import { bindStyle, View } from '@app/kit'
import { BottomSheetHandle, type BottomSheetHandleProps } from '@gorhom/bottom-sheet'
import { ext } from '../names'
import { t } from '../texts'

/** The bar at the top edge by which the sheet is dragged. */
export const Handle = bindStyle(ext('BottomSheet.Handle'))(({ style, ...props }: BottomSheetHandleProps & { style?: any }) => (
  <View style={style.wrapper}>
    <BottomSheetHandle
      {...props}
      style={style.handle}
      accessibilityLabel={t('bottomSheet.accessibility.bottomSheetHandleLabel')}
      accessibilityHint={t('bottomSheet.accessibility.bottomSheetHandleHint')}
    />
  </View>
))
