import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, ScrollView, Text, Title, TouchableOpacity, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { shallowEqual } from 'react-redux'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { openInGlobalModal, registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { openDocument } from 'tarvik.vrelmont/app/links/openPage'
import { loginWithDeviceUser } from '../login/loginRequests'
import { ext } from '../names'
import { createDeviceUserId } from '../profile/deviceUser'
import { ConsentField, useListedConsents } from '../terms/Consents'
import { getDocuments } from '../terms/documents'
import { t } from '../texts'

const icon = require('../assets/images/consent_screen_icon.png')

const failures = {
  keychain: () => ({
    title: t('deviceLogin.keychainNotAccessibleError.title'),
    message: t('deviceLogin.keychainNotAccessibleError.description'),
    buttonText: t('deviceLogin.keychainNotAccessibleError.buttonText'),
    iconName: 'key-outline',
  }),
  connection: () => ({
    title: t('deviceLogin.connectionErrorModal.title'),
    message: t('deviceLogin.connectionErrorModal.description'),
    buttonText: t('deviceLogin.connectionErrorModal.buttonText'),
    iconName: 'unlink',
  }),
}

/** `accept` creates an account for this device and signs in to it, so that the customer needn't register. */
function useConsent() {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const showError = (kind: keyof typeof failures) => dispatch(openInGlobalModal('ModalErrorView', failures[kind]()))
  const accept = () =>
    run(async () => {
      const id = await createDeviceUserId()
      if (!id) return void showError('keychain')
      try {
        return await dispatch(loginWithDeviceUser(id))
      } catch (error) {
        console.warn('Error occurred trying to login/create device user', kindOf(error))
        return void showError('connection')
      }
    })
  return { isBusy, accept }
}

const consents = { alignSelf: 'stretch', gap: 12 }

/** Asks customers for their consent before they use the app without registering. */
export const ConsentScreen = bindStyle(ext('ConsentScreen'))<ScreenProps>(({ navigation, style }) => {
  useHiddenHeader(navigation)
  const { top, bottom } = useSafeAreaInsets()
  const { isBusy, accept } = useConsent()
  const documents = useSelector(getDocuments, shallowEqual)
  const listed = useListedConsents()
  const [isAccepted, setAccepted] = useState(!listed.length)
  const press = () => (isAccepted ? accept() : showAlert('', t('tosNotAcceptedAlertText')))
  const links = [
    { text: t('deviceLogin.consentScreen.termsLinkText'), url: documents.terms },
    { text: t('deviceLogin.consentScreen.privacyLinkText'), url: documents.privacyPolicy },
    { text: t('deviceLogin.consentScreen.accessibilityLinkText'), url: documents.accessibility },
  ]
  return (
    <View style={{ ...style.screen, paddingTop: top, paddingBottom: bottom }} testID="screen.consent">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={style.container}>
        <FastImage accessible={false} source={icon} resizeMode="contain" style={style.image} />
        <Title style={style.title}>{t('deviceLogin.consentScreen.title')}</Title>
        <Text style={style.description}>{t('deviceLogin.consentScreen.description')}</Text>
        <View styleName="vertical v-center h-center md-gutter-top">
          {links.map(
            ({ text, url }) =>
              url && (
                <TouchableOpacity key={text} accessibilityRole="link" onPress={() => openDocument({ url, title: text })}>
                  <Text style={style.link}>{text}</Text>
                </TouchableOpacity>
              ),
          )}
        </View>
        {listed.length > 0 && (
          <View styleName="md-gutter-top" style={consents}>
            <ConsentField
              rows={listed}
              isAccepted={isAccepted}
              onChange={setAccepted}
              onLinkPress={url => openDocument({ url })}
            />
          </View>
        )}
      </ScrollView>
      <VrelButton fullWidth testID="consent.accept" viewStyle={style.buttonParentStyle} loading={isBusy} onPress={press}>
        <Text>{t('deviceLogin.consentScreen.acceptButtonText')}</Text>
      </VrelButton>
    </View>
  )
})

interface ModalErrorViewProps {
  title: string
  message: string
  buttonText: string
  iconName: string
  closeModal?: () => void
}

/** Shown if the app couldn't create an anonymous account for a customer who doesn't want to register. */
export const ModalErrorView = bindStyle(ext('ModalErrorView'))<ModalErrorViewProps>(props => {
  const { title, message, buttonText, iconName, closeModal, style } = props
  return (
    <View style={style.container} testID="modal.deviceLoginError">
      <VrelIcon iconName={iconName} defaultIcon={iconName} style={{ iconStyle: style.icon }} />
      <Title style={style.title}>{title}</Title>
      <Text style={style.description}>{message}</Text>
      <VrelButton fullWidth testID="modalError.button" viewStyle={style.buttonParentStyle} onPress={() => closeModal?.()}>
        <Text>{buttonText}</Text>
      </VrelButton>
    </View>
  )
})

registerGlobalModalComponents({ ModalErrorView })
