import { Text, View } from '@app/kit'
import { useRef, useState } from 'react'
import { BottomSheet, PlainSheet, type Sheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
import { BottomSheetSort } from 'tarvik.core-ui/app/bottomSheet/BottomSheetSort'
import { SortButton } from 'tarvik.core-ui/app/sort/SortButton'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { useText } from '../texts'
import { FullScreen } from './FullScreen'
import { useFilters } from './sampleFilters'

const shops = [
  { name: 'Neubau', distance: 3 },
  { name: 'Mitte', distance: 1 },
  { name: 'Ring', distance: 2 },
]

function useSortSettings() {
  const text = useText()
  return {
    sortFieldsTitle: text('Sortieren nach', 'Sort by'),
    sortFields: [
      { key: 'name', label: text('Name', 'Name'), showOrderFields: true },
      { key: 'distance', label: text('Entfernung', 'Distance') },
    ],
  }
}

function sorted(order: string) {
  const key = order.replace('-', '') as 'name' | 'distance'
  const direction = order.startsWith('-') ? -1 : 1
  return [...shops].sort((a, b) => (a[key] > b[key] ? direction : -direction))
}

function SortedShops() {
  const text = useText()
  const settings = useSortSettings()
  const sheet = useRef<Sheet>(null)
  const [order, setOrder] = useState('')
  const [choice, setChoice] = useState('')
  function confirm() {
    setOrder(choice)
    sheet.current?.close()
  }
  return (
    <View style={{ flex: 1 }}>
      <View style={{ padding: 15, gap: 12 }} testID="components.shops">
        <SortButton text={text('Sortieren', 'Sort')} onPress={() => sheet.current?.expand()} />
        {(order ? sorted(order) : shops).map(({ name }) => (
          <Text key={name}>{`Dorva ${name}`}</Text>
        ))}
      </View>
      <BottomSheetSort
        ref={sheet}
        value={choice}
        settings={settings}
        onSortChange={setChoice}
        onResetPress={() => setChoice('')}
        onConfirmPress={confirm}
        disableConfirmButton={choice === order}
      />
    </View>
  )
}

function FilterSheet() {
  const text = useText()
  const sheet = useRef<Sheet>(null)
  const filters = useFilters()
  return (
    <View style={{ flex: 1 }}>
      <View styleName="horizontal" style={{ padding: 15 }}>
        <SortButton text={text('Filtern', 'Filter')} onPress={() => sheet.current?.expand()} />
      </View>
      <BottomSheet ref={sheet} headerText={text('Prämien filtern', 'Filter the rewards')}>
        <GenericFilter
          filters={filters}
          onFilterChange={() => undefined}
          autoChangeTrigger={false}
          style={{ container: { padding: 15 } }}
        />
      </BottomSheet>
    </View>
  )
}

function Hours() {
  const text = useText()
  const sheet = useRef<Sheet>(null)
  return (
    <View style={{ flex: 1 }}>
      <View styleName="horizontal" style={{ padding: 15 }}>
        <SortButton text={text('Öffnungszeiten', 'Opening hours')} onPress={() => sheet.current?.expand()} />
      </View>
      <PlainSheet ref={sheet}>
        <View style={{ padding: 20, gap: 8 }}>
          <Text styleName="bold-font">Dorva Mitte</Text>
          <Text>{text('Montag bis Freitag, 7 bis 19 Uhr', 'Monday to Friday, 7 am to 7 pm')}</Text>
          <Text>{text('Samstag und Sonntag, 8 bis 18 Uhr', 'Saturday and Sunday, 8 am to 6 pm')}</Text>
        </View>
      </PlainSheet>
    </View>
  )
}

/** Examples of bottom sheets. Each slides up from the bottom edge of its own `FullScreen`. */
export function Sheets() {
  const text = useText()
  const title = text('Filialen', 'Our cafés')
  return (
    <View style={{ gap: 12 }}>
      <FullScreen testID="components.sheet.sort" label={text('Sortieren', 'Sorting')} title={title}>
        {() => <SortedShops />}
      </FullScreen>
      <FullScreen testID="components.sheet.filter" label={text('Filtern', 'Filtering')} title={text('Prämien', 'Rewards')}>
        {() => <FilterSheet />}
      </FullScreen>
      <FullScreen testID="components.sheet.plain" label={text('Ohne Kopfzeile', 'Without a header')} title={title}>
        {() => <Hours />}
      </FullScreen>
    </View>
  )
}
