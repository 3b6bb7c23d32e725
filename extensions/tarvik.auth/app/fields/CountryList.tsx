import type { Country } from '@app/device/countries'
import { flag } from '@app/device/countries/flag'
import { Button, Icon, Text, TextInput, TouchableOpacity, View } from '@app/kit'
import { t as navigationText } from 'brivola.navigation/app/texts'
import { useMemo, useState } from 'react'
import { FlatList, Modal } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { t } from '../texts'

interface CountryListProps {
  countries: Country[]
  style: Record<string, any>
  onChoose: (country: Country) => void
  onClose: () => void
}

const row = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, minHeight: 50 }
const flagStyle = { fontSize: 25, lineHeight: 32, marginRight: 14 }

/** Umlauts and accents need not be typed. */
const searchable = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .toLowerCase()

/** All countries that may be chosen, with a search field. */
export function CountryList({ countries, style, onChoose, onClose }: CountryListProps) {
  const { top, bottom } = useSafeAreaInsets()
  const [search, setSearch] = useState('')
  const { backgroundColor, dividerColor, placeholderTextColor, ...text } = style
  const found = useMemo(
    () => countries.filter(({ name }) => searchable(name).includes(searchable(search.trim()))),
    [countries, search],
  )
  const renderCountry = ({ item }: { item: Country }) => (
    <TouchableOpacity
      testID={`country.${item.cca2}`}
      accessibilityRole="button"
      accessibilityLabel={item.name}
      style={{ ...row, borderBottomWidth: 0.5, borderBottomColor: dividerColor }}
      onPress={() => onChoose(item)}
    >
      <Text style={flagStyle}>{flag(item.cca2)}</Text>
      <Text style={text}>{item.name}</Text>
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
          <TextInput
            autoFocus
            autoCorrect={false}
            testID="countryList.search"
            accessibilityLabel={t('countryPicker.placeholder')}
            placeholder={t('countryPicker.placeholder')}
            placeholderTextColor={placeholderTextColor}
            value={search}
            onChangeText={setSearch}
            style={{ ...text, flex: 1, backgroundColor }}
          />
        </View>
        <FlatList
          keyboardShouldPersistTaps="handled"
          data={found}
          keyExtractor={country => country.cca2}
          renderItem={renderCountry}
          contentContainerStyle={{ paddingBottom: bottom }}
        />
      </View>
    </Modal>
  )
}
