import { type AnyComponent, bindStyle, Divider, Spinner, type Styled, type StyleOf, Text, TouchableOpacity, View } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { SheetButton } from 'tarvik.core-ui/app/bottomSheet/SheetButton'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../names'
import { t } from '../texts'
import { controls } from './FilterControls'
import type { FilterItem } from './filterDefinition'
import { generateFilterKey, generateFilterQuery } from './filterKey'
import { useFilter, useProfileDefaults } from './useFilter'

type Look = StyleOf<'tarvik.vrelmont.GenericFilter'>

interface GenericFilterProps {
  filters: FilterItem[]
  /** Called with the values as JSON, which is how lists send them to the server. */
  onFilterChange: (filterValues: string) => void
  isCollapsible?: boolean
  /** Hides the panel, but keeps the values. */
  isCollapsed?: boolean
  toggleFilter?: () => void
  /** If `false`, changes are reported only when the customer presses a button. */
  autoChangeTrigger?: boolean
  loadingInProgress?: boolean
  /** The component for most of the buttons. Bottom sheets pass one that works inside them. */
  TouchableComponent?: AnyComponent
  isChildOfBottomSheet?: boolean
}

type PanelProps = GenericFilterProps & Styled<'tarvik.vrelmont.GenericFilter'>
type Filter = ReturnType<typeof useFilter>

function FilterPanel({ autoChangeTrigger = true, TouchableComponent = TouchableOpacity, ...props }: PanelProps) {
  const { style, filters, onFilterChange } = props
  const filter = useFilter({ filters, onFilterChange, autoChangeTrigger })
  if (!filter.items.length || props.isCollapsed) return null
  return (
    <View style={style.container}>
      {props.isCollapsible && (
        <TouchableComponent
          testID="filter.close"
          accessibilityRole="button"
          accessibilityLabel={t('accessibility.headerCloseButtonLabel')}
          style={closeButton}
          onPress={props.toggleFilter}
        >
          <VrelIcon defaultIcon="close" color={style.closeIcon?.color} />
        </TouchableComponent>
      )}
      <View style={style.innerContainer}>
        {filter.isLoading ? (
          <Spinner styleName="md-gutter" />
        ) : (
          filter.items.map((item, index) => (
            <Item key={item.attribute ?? index} {...{ item, filter, style, TouchableComponent }} isFirst={index === 0} />
          ))
        )}
        {!autoChangeTrigger && <ConfirmArea {...props} filter={filter} TouchableComponent={TouchableComponent} />}
      </View>
    </View>
  )
}

const closeButton = { position: 'absolute', top: 0, right: 0, zIndex: 1 }

interface ItemProps {
  item: FilterItem
  filter: Filter
  isFirst: boolean
  TouchableComponent: AnyComponent
  style: Look
}

function Item({ item, filter, isFirst, TouchableComponent, style }: ItemProps) {
  const control = controls.get(item.type)
  if (!control || !item.attribute || item.visible === false || (control.needsOptions && !item.options?.length)) return null
  const value = filter.values[item.attribute]
  if (!control.accepts(value)) {
    if (control.warning) console.warn(control.warning(value))
    return null
  }
  const title = I18n.t(`${ext('genericFilter')}.${item.attribute}`, { defaultValue: item.label })
  return (
    <>
      {!isFirst && <Divider style={style.divider} />}
      {Boolean(title) && <Text style={style.filterLabel}>{title}</Text>}
      <control.Component {...{ item, value, TouchableComponent, style }} onChange={changed => filter.change(item, changed)} />
    </>
  )
}

const confirmButton = { marginBottom: 10 }
const resetLink = { alignItems: 'center', padding: 5 }

type ConfirmAreaProps = PanelProps & { filter: Filter; TouchableComponent: AnyComponent }

function ConfirmArea({ filter, style, TouchableComponent, isChildOfBottomSheet, loadingInProgress }: ConfirmAreaProps) {
  const label = t('genericFilter.confirmFilterButtonText')
  const labelStyle = {
    ...style.filterText,
    ...(filter.isChanged ? style.confirmButtonActiveText : style.confirmButtonNeutralText),
  }
  return (
    <>
      <Divider style={style.divider} />
      {isChildOfBottomSheet ? (
        <SheetButton
          testID="filter.confirm"
          label={label}
          labelStyle={labelStyle}
          disabled={!filter.isChanged}
          style={confirmButton}
          onPress={filter.confirm}
        />
      ) : (
        <VrelButton
          testID="filter.confirm"
          fullWidth
          isButtonActive={filter.isChanged}
          deactivatedStyle={style.confirmButtonNeutral}
          loading={loadingInProgress}
          viewStyle={confirmButton}
          onPress={filter.confirm}
        >
          <Text style={labelStyle}>{label}</Text>
        </VrelButton>
      )}
      <TouchableComponent testID="filter.reset" accessibilityRole="button" style={resetLink} onPress={filter.reset}>
        <Text style={style.filterText}>{t('genericFilter.resetFilterText')}</Text>
      </TouchableComponent>
    </>
  )
}

const PanelForCustomer = (props: PanelProps) => <FilterPanel key={useProfileDefaults(props.filters)} {...props} />

/** The filter panel of a list. The client defines its items. */
export const GenericFilter = bindStyle(ext('GenericFilter'))(
  Object.assign(PanelForCustomer, { generateFilterKey, generateFilterQuery }),
)
