import type { Ref } from 'react'
import { Sort } from '../sort/Sort'
import type { SortSettings, SortValue } from '../sort/sortValue'
import { t } from '../texts'
import { BottomSheet, type Sheet } from './BottomSheet'
import { SheetButton } from './SheetButton'

interface BottomSheetSortProps {
  ref?: Ref<Sheet>
  value: SortValue
  settings: SortSettings
  onSortChange: (value: SortValue) => void
  onResetPress: () => void
  onConfirmPress: () => void
  headerTitle?: string
  confirmButtonText?: string
  disableConfirmButton?: boolean
}

/** A sheet in which customers choose the order of a list. The caller stores the choice and closes the sheet. */
export function BottomSheetSort({ ref, value, settings, onSortChange, ...props }: BottomSheetSortProps) {
  const { headerTitle = t('bottomSheet.sort.headerTitle'), confirmButtonText = t('bottomSheet.sort.confirmButtonText') } = props
  const resetButton = (
    <SheetButton
      styleName="textual"
      iconName="replay"
      testID="sort.reset"
      accessibilityLabel={t('bottomSheet.accessibility.resetSortingButtonLabel')}
      hitSlop={10}
      onPress={props.onResetPress}
    />
  )
  const confirmButton = (
    <SheetButton
      styleName="md-gutter-horizontal"
      testID="sort.confirm"
      label={confirmButtonText}
      disabled={props.disableConfirmButton}
      onPress={props.onConfirmPress}
    />
  )
  return (
    <BottomSheet ref={ref} headerText={headerTitle} HeaderRightComponent={resetButton} FooterComponent={confirmButton}>
      <Sort value={value} settings={settings} onChange={onSortChange} />
    </BottomSheet>
  )
}
