import { bindStyle, isPhoneNumber, KeyboardAwareScrollView, Screen, type Styled, Text, TextInput, Title, View } from '@app/kit'
import { getPhoneAuthCountry, getPhoneAuthCountryCodes } from '@app/settings/selectors'
import { getRouteParams, readSecret, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { CountryPickerButton } from './CountryPickerButton'
import { ext } from './names'
import { t } from './texts'
import { useLateFocus } from './useLateFocus'
import { type PhoneNumberParams, usePhoneSignIn } from './usePhoneSignIn'

/**
 * Asks for the phone number and sends a code to it. Must stay mounted while the customer types the code, because this screen
 * signs them in.
 */
function PhoneNumberScreen({
  style,
  ...props
}: ScreenProps<PhoneNumberParams> & Styled<'tarvik.firebase-phone-auth.PhoneNumberScreen'>) {
  const params = getRouteParams(props)
  const usualCountry = useSelector(getPhoneAuthCountry)
  const countryCodes = useSelector(getPhoneAuthCountryCodes)
  const [country, setCountry] = useState(usualCountry)
  const [phoneNumber, setPhoneNumber] = useState(() => readSecret(params.preFilledPhoneNumber) ?? '')
  const { isBusy, sendCode } = usePhoneSignIn(params)
  const { input, focus } = useLateFocus()

  const isReady = isPhoneNumber(phoneNumber)
  const line = { borderBottomWidth: 1, borderBottomColor: style.textInputStyle?.color, height: 43 }
  return (
    <Screen>
      <KeyboardAwareScrollView testID="screen.phone-auth" contentContainerStyle={{ padding: 15, paddingTop: 24 }}>
        <Title styleName="md-gutter-bottom">{t('phoneNumberHeadline')}</Title>
        <View styleName="horizontal v-center">
          <CountryPickerButton
            loading={isBusy}
            countryCode={country}
            phoneAuthCountryCodes={countryCodes}
            countryPickerClosing={focus}
            countryCodeUpdated={setCountry}
          />
          <TextInput
            {...style.textInputProps}
            ref={input}
            kind="phone"
            editable={!isBusy}
            testID="input.phonenumber"
            accessibilityLabel={t('phoneNumberPlaceholder')}
            placeholder={t('phoneNumberPlaceholder')}
            value={phoneNumber}
            onChangeText={setPhoneNumber}
            onSubmitEditing={() => {
              if (isReady) sendCode(phoneNumber, country)
            }}
            style={{ ...style.textInputStyle, ...line, flex: 1, minWidth: 0, marginLeft: 7, opacity: isBusy ? 0.3 : 1 }}
          />
        </View>
        <Text styleName="md-gutter-vertical">{t('phoneNumberAdditionalText')}</Text>
        <VrelButton
          fullWidth
          testID="firebase-phone-auth.nextButton"
          loading={isBusy}
          disabled={!isReady}
          onPress={() => sendCode(phoneNumber, country)}
        >
          <Text>{t('nextButtonText')}</Text>
        </VrelButton>
      </KeyboardAwareScrollView>
    </Screen>
  )
}

export default bindStyle(ext('PhoneNumberScreen'))(PhoneNumberScreen)
