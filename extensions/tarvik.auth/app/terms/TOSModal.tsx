import { showAlert } from '@app/device/alert'
import { openUrl } from '@app/device/links'
import { Modal } from '@app/device/modal'
import { Button, bindStyle, Divider, ScrollView, Text, Title, TouchableOpacity, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { shallowEqual } from 'react-redux'
import { preloadHtml, VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'
import { Consents, type Ticks } from './Consents'
import { consentRows, getDocuments, listedConsents, termsTexts } from './documents'

export interface TOSModalProps {
  visible: boolean
  /** Called when the customer accepts and all boxes are ticked. The parent then has to hide the modal. */
  onAccept: () => void
  onReject: () => void
  /** Both addresses default to those in the client's settings. */
  termsUrl?: string
  privacyPolicyUrl?: string
}

const layout = {
  list: { flexGrow: 0, alignSelf: 'stretch' },
  line: { alignSelf: 'stretch', marginTop: 16 },
  accept: { alignSelf: 'stretch', borderWidth: 0 },
  // Themes move button labels to the left, to balance an icon. This button has none.
  label: { marginLeft: 0 },
  reject: { alignSelf: 'stretch', minHeight: 44, justifyContent: 'center' },
}

function useConsent({ termsUrl, privacyPolicyUrl }: TOSModalProps) {
  const settings = useSelector(state => getVrelSettings(state, 'auth'))
  const links = useSelector(state => getDocuments(state, { terms: termsUrl, privacyPolicy: privacyPolicyUrl }), shallowEqual)
  // Read once: a list that arrives while the customer is reading must not clear ticked boxes.
  const [listed] = useState(() => listedConsents(settings?.tos_checkboxes))
  const [ticks, setTicks] = useState<Ticks>({})
  // The client's own list is still the current country's. Addresses are only given for another country.
  const rows = consentRows(termsUrl || privacyPolicyUrl ? undefined : listed, settings, links)
  return {
    rows,
    description: t('tosModal.description', links),
    ticks,
    setTicks,
    isAccepted: rows.every(({ key }) => ticks[key]),
  }
}

const Dialog = bindStyle(ext('TOSModal'))<TOSModalProps>(props => {
  const { visible, onAccept, onReject, style } = props
  const consent = useConsent(props)
  useEffect(() => void preloadHtml(), [])
  const tagStyles = { a: style.modalLinkText, p: style.modalText }
  // Documents open outside the app, because the modal would cover them.
  const openLink = (address: string) => openUrl(address)

  const accept = () => (consent.isAccepted ? onAccept?.() : showAlert('', t('tosNotAcceptedAlertText')))
  return (
    <Modal transparent visible={visible} onRequestClose={onReject}>
      <View style={style.modalContainer}>
        <View accessibilityViewIsModal style={style.modalInnerContainer}>
          <ScrollView style={layout.list}>
            <Title styleName="md-gutter-bottom" style={style.modalTitle}>
              {t('tosModal.title')}
            </Title>
            {Boolean(consent.description) && (
              <VrelHtml
                html={consent.description}
                styleName="md-gutter-bottom"
                customTagStyles={tagStyles}
                customHandleLinkPress={openLink}
              />
            )}
            <Consents
              rows={consent.rows}
              ticks={consent.ticks}
              onChange={consent.setTicks}
              onLinkPress={openLink}
              style={{ checkBox: style.checkBox, texts: tagStyles }}
            />
          </ScrollView>
          <Divider styleName="line" style={{ ...layout.line, ...style.divider }} />
          <Button
            styleName="full-width inflexible md-gutter"
            testID="tosModal.acceptButton"
            style={{ ...layout.accept, ...style.closeButton }}
            onPress={accept}
          >
            <Text style={{ ...style.closeButtonText, ...layout.label }}>{t('tosModalAcceptText')}</Text>
          </Button>
          <TouchableOpacity testID="tosModal.rejectButton" accessibilityRole="button" style={layout.reject} onPress={onReject}>
            <Text styleName="h-center" style={style.modalText}>
              {t('tosModalRejectText')}
            </Text>
          </TouchableOpacity>
        </View>
      </View>
    </Modal>
  )
})

/**
 * Asks for consent to the terms, for example before a login. Boxes stay ticked while the modal is hidden, unless the client's boxes
 * or documents change: each country has its own.
 */
export function TOSModal(props: TOSModalProps) {
  const texts = useSelector(termsTexts)
  // Texts that arrive while the customer is reading must not clear ticked boxes.
  const shown = useRef(texts)
  if (!props.visible) shown.current = texts
  return <Dialog key={shown.current} {...props} />
}
