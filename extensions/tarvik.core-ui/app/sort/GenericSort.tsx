import { type AnyComponent, bindStyle, Text, Title, TouchableOpacity, View } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { useEffect, useEffectEvent, useState } from 'react'
import { vrelmont } from '../names'
import { SortRow } from './SortRow'
import { normalizeSortValue, type OrderField, type SortSettings } from './sortValue'

interface GenericSortProps {
  title?: string
  settings: SortSettings
  onChange: (report: SortReport) => void
  TouchableComponent?: AnyComponent
}

/** A sort panel that forgets the customer's choice when it closes. */
export const GenericSort = bindStyle(vrelmont('GenericSort'))<GenericSortProps>(props => {
  const {
    title = I18n.t(vrelmont('genericSort.title')),
    settings,
    onChange,
    TouchableComponent = TouchableOpacity,
    style,
  } = props
  const sort = useGenericSort(settings, onChange)
  if (!settings?.sortFields) return null

  const heading = (text?: string) =>
    Boolean(text) && (
      <View style={style.listItem}>
        <Text style={style.contentSectionTitle}>{text}</Text>
      </View>
    )
  const row = ({ key, label }: { key: string; label: string }, isChosen: boolean, choose: (key: string) => void) => (
    <SortRow key={key} name={key} {...{ label, isChosen, choose, TouchableComponent, style }} />
  )
  return (
    <View style={style.container}>
      <View style={style.titleSection}>
        <View style={style.titleButtons?.wrapper}>
          {sort.isChosen && (
            <TouchableComponent
              testID="sort.reset"
              accessibilityRole="button"
              style={style.titleButtons?.button}
              onPress={sort.reset}
            >
              <Text style={style.titleButtons?.buttonText}>{I18n.t(vrelmont('genericSort.resetButtonText'))}</Text>
            </TouchableComponent>
          )}
        </View>
        {title !== '' && <Title style={style.title}>{title}</Title>}
        <View style={style.titleButtons?.wrapper} />
      </View>
      <View style={style.contentWrapper}>
        <View style={style.contentSection}>
          {heading(settings.sortFieldsTitle)}
          {settings.sortFields.map(field => row(field, field.key === sort.sortField, sort.chooseField))}
        </View>
        {sort.orderRows.length > 0 && (
          <View style={style.contentSection}>
            {heading(settings.orderFieldsTitle)}
            {sort.orderRows.map(order => row(order, order.key === sort.sortOrder, sort.chooseOrder))}
          </View>
        )}
      </View>
    </View>
  )
})

interface SortReport {
  sortOptions: { sortField: string; sortOrder: string }
  ordering: string
}

const directions = (): OrderField[] => [
  { key: 'ascending', label: I18n.t(vrelmont('genericSort.orderFields.ascendingLabel')) },
  { key: 'descending', label: I18n.t(vrelmont('genericSort.orderFields.descendingLabel')) },
]

const nothing = { sortField: '', sortOrder: '' }

/** Returns the panel's choice. Calls `onChange` when the panel opens, and after every change. */
function useGenericSort(settings: SortSettings | undefined, onChange: (report: SortReport) => void) {
  const [sortOptions, setSortOptions] = useState(nothing)
  const { sortField, sortOrder } = sortOptions
  const defaultRows = settings?.orderFields ?? directions()
  const field = settings?.sortFields?.find(entry => entry.key === sortField)
  const rowsOf = (entry?: { orderFields?: OrderField[] }) => (entry?.orderFields?.length ? entry.orderFields : defaultRows)

  const report = useEffectEvent((choice: typeof nothing) =>
    onChange({ sortOptions: choice, ordering: normalizeSortValue(choice.sortField, choice.sortOrder) }),
  )
  useEffect(() => report(sortOptions), [sortOptions])

  return {
    sortField,
    sortOrder,
    orderRows: sortField && field?.showOrderFields !== false ? rowsOf(field) : [],
    isChosen: Boolean(sortField || sortOrder),
    chooseField(key: string) {
      if (key === sortField) return
      const chosen = settings?.sortFields.find(entry => entry.key === key)
      setSortOptions({ sortField: key, sortOrder: rowsOf(chosen)[0]?.key ?? '' })
    },
    chooseOrder(key: string) {
      if (key !== sortOrder) setSortOptions({ sortField, sortOrder: key })
    },
    reset: () => setSortOptions(nothing),
  }
}
