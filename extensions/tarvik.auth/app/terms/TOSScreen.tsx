import { showAlert } from '@app/device/alert'
import { bindStyle, Screen, ScrollView, type Styled, Text, Title, TouchableOpacity, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { fetchAcceptTos } from '../state/requests'
import { t } from '../texts'
import { ConsentField, useListedConsents } from './Consents'
import { consentText, getDocuments } from './documents'

interface TOSScreenProps {
  onAccept?: () => void
  onReject?: () => void
  /** Also sends the consent to the server. */
  sync?: boolean
}

// Not translated, because clients are used to this title.
const TITLE = 'Erforderlich'

/** Asks for consent to the terms and the privacy policy, on a screen of its own. */
function TOSScreen({ onAccept, onReject, sync = false, style }: TOSScreenProps & Styled<'tarvik.auth.TOSScreen'>) {
  const dispatch = useDispatch()
  const documents = useSelector(getDocuments, shallowEqual)
  const listed = useListedConsents()
  const rows = listed.length ? listed : [{ key: 'tos', testID: 'tos.checkbox', html: consentText('tosText', documents) }]
  const [isAccepted, setAccepted] = useState(false)

  function accept() {
    if (!isAccepted) return showAlert('', t('tosNotAcceptedAlertText'))
    if (sync) {
      dispatch(fetchAcceptTos()).catch(error => console.warn('The terms could not be accepted', kindOf(error)))
    }
    onAccept?.()
  }
  return (
    <Screen testID="screen.tos">
      <ScrollView>
        <Title styleName="lg-gutter h-center">{TITLE}</Title>
        <View style={{ margin: 15 }}>
          <ConsentField rows={rows} isAccepted={isAccepted} onChange={setAccepted} style={{ checkBox: style.checkBox }} />
        </View>
        <VrelButton testID="tos.accept" onPress={accept}>
          <Text>{t('tosModalAcceptText')}</Text>
        </VrelButton>
        <TouchableOpacity testID="tos.reject" accessibilityRole="button" onPress={onReject}>
          <Text styleName="h-center" style={{ margin: 20 }}>
            {t('tosModalRejectText')}
          </Text>
        </TouchableOpacity>
      </ScrollView>
    </Screen>
  )
}

export default bindStyle(ext('TOSScreen'))(TOSScreen)
