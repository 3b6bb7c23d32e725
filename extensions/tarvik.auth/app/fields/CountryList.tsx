import type { Country } from '@app/device/countries'
import { flag } from '@app/device/countries/flag'
import { Modal } from '@app/device/modal'
import { Button, Icon, LOWER_INSET, type Style, Text, TextInput, TouchableOpacity, textGrowth, View } from '@app/kit'
import { t as navigationText } from 'brivola.navigation/app/texts'
import { useMemo, useRef, useState } from 'react'
import { FlatList } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { t } from '../texts'

interface CountryListProps {
  countries: Country[]
  style: Style
  onChoose: (country: Country) => void
  onClose: () => void
  /** The two-letter code of the chosen country. */
  chosenCode?: string
  hasSearch?: boolean
  searchPlaceholder?: string
  /** For phone numbers: shows each country's calling code. Also adds a column of letters to long lists, for scrolling. */
  hasCallingCodes?: boolean
}

const ROW_HEIGHT = 50
const row = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }
const flagStyle = { fontSize: 25, lineHeight: 32, marginRight: 14 }
const nameStyle = { flex: 1 }
const letters = { width: 32, paddingVertical: 8 }
const letter = { flex: 1, alignItems: 'center', justifyContent: 'center' }
const letterText = { fontSize: 11, lineHeight: 13 }

/** Removes accents and umlauts, so that customers needn't type them. */
const searchable = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase()

/** Maps each initial letter to the index of the first country that starts with it. */
const findLetters = (countries: Country[]): Map<string, number> =>
  countries.reduce((found, { name }, index) => {
    const first = searchable(name).charAt(0).toUpperCase()
    return found.has(first) ? found : found.set(first, index)
  }, new Map<string, number>())

export function CountryList({ countries, style, onChoose, onClose, hasSearch = true, ...options }: CountryListProps) {
  const { top } = useSafeAreaInsets()
  const [search, setSearch] = useState('')
  const list = useRef<FlatList<Country>>(null)
  const { backgroundColor, dividerColor, placeholderTextColor, ...text } = style
  const found = useMemo(() => countries.filter(({ name }) => searchable(name).includes(searchable(search))), [countries, search])
  const placeholder = options.searchPlaceholder ?? t('countryPicker.placeholder')
  const height = Math.round(ROW_HEIGHT * Math.max(1, textGrowth()))
  const renderCountry = ({ item }: { item: Country }) => (
    <TouchableOpacity
      testID={`country.${item.cca2}`}
      accessibilityRole="button"
      accessibilityLabel={item.name}
      accessibilityState={{ selected: item.cca2 === options.chosenCode }}
      style={{ ...row, height, borderBottomWidth: 0.5, borderBottomColor: dividerColor }}
      onPress={() => onChoose(item)}
    >
      <Text style={flagStyle}>{flag(item.cca2)}</Text>
      <Text numberOfLines={2} style={{ ...text, ...nameStyle }}>
        {item.name}
      </Text>
      {options.hasCallingCodes && item.callingCode[0] && <Text style={text}>+{item.callingCode[0]}</Text>}
    </TouchableOpacity>
  )
  return (
    <Modal visible animationType="slide" onRequestClose={onClose}>
      <View style={{ flex: 1, paddingTop: top, backgroundColor }}>
        <View styleName="horizontal v-center">
          <Button
            styleName="clear"
            testID="countryList.close"
            accessibilityLabel={navigationText('headerCloseButtonLabel')}
            onPress={onClose}
          >
            <Icon name="close" color={text.color} />
          </Button>
          {hasSearch && (
            <TextInput
              autoFocus
              kind="search"
              testID="countryList.search"
              accessibilityLabel={placeholder}
              placeholder={placeholder}
              placeholderTextColor={placeholderTextColor}
              value={search}
              onChangeText={setSearch}
              style={{ ...text, flex: 1, backgroundColor }}
            />
          )}
        </View>
        <View style={{ flex: 1, flexDirection: 'row' }}>
          <FlatList
            ref={list}
            keyboardShouldPersistTaps="handled"
            data={found}
            keyExtractor={country => country.cca2}
            renderItem={renderCountry}
            getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
            contentContainerStyle={{ paddingBottom: LOWER_INSET }}
          />
          {hasSearch && options.hasCallingCodes && !search && (
            <Letters
              countries={found}
              color={text.color}
              onPress={index => list.current?.scrollToIndex({ index, animated: false })}
            />
          )}
        </View>
      </View>
    </Modal>
  )
}

interface LettersProps {
  countries: Country[]
  color: string
  onPress: (index: number) => void
}

/**
 * A column of letters beside the list. Pressing one scrolls to its countries. Hidden from screen readers, whose users can search.
 */
const Letters = ({ countries, color, onPress }: LettersProps) => (
  <View style={letters} aria-hidden importantForAccessibility="no-hide-descendants">
    {[...findLetters(countries)].map(([name, index]) => (
      <TouchableOpacity key={name} testID={`countryList.${name}`} style={letter} onPress={() => onPress(index)}>
        <Text maxFontSizeMultiplier={1} style={{ ...letterText, color }}>
          {name}
        </Text>
      </TouchableOpacity>
    ))}
  </View>
)
