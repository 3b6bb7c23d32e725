import { type AnyComponent, bindStyle, Text, TouchableOpacity, View } from '@app/kit'
import { ext } from '../names'
import { SortRow } from './SortRow'
import {
  denormalizeSortValue,
  getOrderFields,
  normalizeSortValue,
  type SortSettings,
  type SortValue,
  shouldShowOrdering,
} from './sortValue'

interface SortProps {
  value: SortValue
  settings: SortSettings
  onChange?: (value: SortValue) => void
  /** Bottom sheets pass their own button component, which can tell a press from a drag. */
  TouchableComponent?: AnyComponent
}

/** Lists the fields to sort by, and for some fields the directions. The caller keeps the choice and passes it as `value`. */
export const Sort = bindStyle(ext('Sort'))<SortProps>(
  ({ value, settings, onChange, TouchableComponent = TouchableOpacity, style }) => {
    const { sortKey, ordering } = denormalizeSortValue(value)

    function chooseField(key: string) {
      if (key !== sortKey) onChange?.(normalizeSortValue(key, getOrderFields(settings, key)[0]?.key ?? 'ascending'))
    }
    function chooseOrder(key: string) {
      if (key !== ordering) onChange?.(normalizeSortValue(sortKey, key))
    }

    const row = (key: string, label: string, isChosen: boolean, choose: (key: string) => void) => (
      <SortRow key={key} name={key} {...{ label, isChosen, choose, TouchableComponent, style }} />
    )
    return (
      <View style={style.container}>
        <View styleName="md-gutter-bottom" style={style.contentSection}>
          {Boolean(settings?.sortFieldsTitle) && (
            <View style={style.listItem}>
              <Text style={style.contentSectionTitle}>{settings.sortFieldsTitle}</Text>
            </View>
          )}
          {(settings?.sortFields ?? []).map(field => row(field.key, field.label, field.key === sortKey, chooseField))}
        </View>
        {shouldShowOrdering(settings, sortKey) && (
          <View styleName="md-gutter-bottom" style={style.contentSection}>
            {getOrderFields(settings, sortKey).map(field => row(field.key, field.label, field.key === ordering, chooseOrder))}
          </View>
        )}
      </View>
    )
  },
)
