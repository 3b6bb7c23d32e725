import type { Country as ListedCountry } from '@app/device/countries'
import { flag } from '@app/device/countries/flag'
import { bindStyle, Icon, Screen, ScrollView, Spinner, Text, Title, TouchableOpacity, View } from '@app/kit'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { useLoginHeader } from '../login/loginBar'
import { ext } from '../names'
import { TOSModal } from '../terms/TOSModal'
import { t } from '../texts'
import { getTranslatedCountryName } from './countryInfo'
import { setupScreenSettings } from './setupScreenSettings'
import { useAllowedCountries, useCountryChoice } from './useCountryChoice'

interface Params {
  onSetupCompleted?: () => void
  /** Preselects the country in which the device seems to be. */
  allowGuessedCountry?: boolean
}

/** Lets the customer choose the country in which they use the app. */
export default bindStyle(ext('SetupScreen'))<ScreenProps<Params>>(({ navigation, route, style }) => {
  const { onSetupCompleted, allowGuessedCountry = false } = getRouteParams({ route })
  const { bottom } = useSafeAreaInsets()
  const current = getCurrentCountry()
  const countries = useAllowedCountries()
  const isHere = useIsHere()
  function finish() {
    if (typeof onSetupCompleted === 'function') onSetupCompleted()
    else if (isHere()) navigation.goBack()
  }
  const choice = useCountryChoice(finish, allowGuessedCountry)

  // Read once, so that the title stays the same while the country is being saved.
  const [title] = useState(() => t(current ? 'setupScreen.headerTitle' : 'setupScreen.initialHeaderTitle'))

  // The header shows the client's logo or name, so the title is below it.
  useLoginHeader(navigation)

  const renderCountry = ({ cca2, name: listed }: ListedCountry, index: number) => {
    const name = getTranslatedCountryName(cca2, listed)
    const isSelected = cca2 === choice.selected.cca2
    return (
      <TouchableOpacity
        key={cca2}
        testID={`setup.country.${cca2}`}
        accessibilityRole="checkbox"
        accessibilityLabel={name}
        accessibilityState={{ checked: isSelected, disabled: cca2 === current }}
        disabled={cca2 === current}
        style={index ? style.countryItem : { ...style.countryItem, ...style.firstCountryItem }}
        onPress={() => choice.select({ cca2, name })}
      >
        <View styleName="horizontal v-center wrap">
          <Text style={style.flag}>{flag(cca2)}</Text>
          <Text style={style.countryItemText}>{name}</Text>
          {cca2 === current && <Text style={style.selectedInfoText}>{t('setupScreen.currentLabel')}</Text>}
        </View>
        {isSelected && <Icon name="checkbox-on" style={style.activeItemIcon} />}
      </TouchableOpacity>
    )
  }
  return (
    <Screen testID="screen.setup">
      {choice.terms && <TOSModal visible {...choice.terms} onAccept={choice.acceptTerms} onReject={choice.refuseTerms} />}
      <ScrollView showsVerticalScrollIndicator={false} style={{ marginBottom: bottom }} contentContainerStyle={style.container}>
        <Title accessibilityRole="header" style={style.title}>
          {title}
        </Title>
        <Text styleName="md-gutter-bottom">{t(current ? 'setupScreen.setupText' : 'setupScreen.initialSetupText')}</Text>
        <View>
          <View style={{ opacity: choice.isGuessing ? 0.4 : 1 }}>{countries.map(renderCountry)}</View>
          {choice.isGuessing && (
            <View style={style.pickerOverlay}>
              <Spinner />
            </View>
          )}
        </View>
        {!current && setupScreenSettings.showFooterText() && (
          <Text styleName="md-gutter-top">{t('setupScreen.description')}</Text>
        )}
      </ScrollView>
      <VrelButton
        fullWidth
        testID="setup.confirm"
        accessibilityLabel={t('setupScreen.confirmButtonText')}
        viewStyle={{ ...style.buttonParentStyle, bottom }}
        disabled={!choice.selected.cca2}
        loading={choice.isBusy}
        onPress={choice.confirm}
      >
        <Text>{t('setupScreen.confirmButtonText')}</Text>
      </VrelButton>
    </Screen>
  )
})
