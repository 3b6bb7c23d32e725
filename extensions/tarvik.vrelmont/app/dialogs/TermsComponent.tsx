import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { bindStyle, ScrollView, Text, TouchableOpacity, View } from '@app/kit'
import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { SheetFrame } from 'tarvik.core-ui/app/bottomSheet/SheetFrame'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { ext } from '../names'
import { t } from '../texts'
import { VrelHtml } from '../texts/VrelHtml'

interface TermsComponentProps {
  tosDescription?: string
  isTosModalShown?: boolean
  onModalClosed: () => void
  onTermsAccepted: (isAccepted: true) => void
}

const FADE_IN_MS = 200
const FADE_OUT_MS = 100
const consent = { flex: 1, marginLeft: 10 }
const buttons = { marginTop: 20, alignItems: 'center' }

const fade = (opacity: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(opacity, { toValue, duration, useNativeDriver: !platform.browser, isInteraction: false })

/**
 * Fades the dialog in when `isShown` becomes true, and out when `hide` is called. Further calls to `hide` are ignored until it
 * has faded out.
 */
function useFade(isShown: boolean) {
  const [opacity] = useState(() => new Animated.Value(0))
  const isHiding = useRef(false)
  useEffect(() => {
    if (isShown) fade(opacity, 1, FADE_IN_MS).start()
  }, [isShown, opacity])
  function hide(then: () => void) {
    if (isHiding.current) return
    isHiding.current = true
    fade(opacity, 0, FADE_OUT_MS).start(() => {
      isHiding.current = false
      then()
    })
  }
  return { opacity, hide }
}

/** Asks for consent to a contest's terms, on top of the surrounding screen. */
export const TermsComponent = bindStyle(ext('TermsComponent'))<TermsComponentProps>(props => {
  const { tosDescription = '', isTosModalShown = false, onModalClosed, onTermsAccepted, style } = props
  const [isChecked, setChecked] = useState(false)
  const { opacity, hide } = useFade(isTosModalShown)
  const html = { p: style.modalText }

  function accept() {
    if (!isChecked) return showAlert('', t('termsComponent.tosNotAcceptedText'))
    hide(() => {
      onModalClosed()
      onTermsAccepted(true)
    })
  }
  const reject = () => hide(onModalClosed)
  return (
    <SheetFrame isOpen={isTosModalShown} title={t('termsComponent.tosModalTitle')} close={reject}>
      <Animated.View
        pointerEvents={isTosModalShown ? 'auto' : 'none'}
        aria-hidden={!isTosModalShown}
        accessibilityViewIsModal={isTosModalShown}
        style={[style.backgroundOverlay, { opacity }, !isTosModalShown && { display: 'none' }]}
      >
        <Animated.View style={[style.container, { opacity }]}>
          <ScrollView style={style.scrollContainer}>
            {tosDescription !== '' && (
              <>
                <Text styleName="bold-font" style={style.modalTitle}>
                  {t('termsComponent.tosModalTitle')}
                </Text>
                <VrelHtml styleName="" html={tosDescription} customTagStyles={html} />
              </>
            )}
          </ScrollView>
          <View style={style.checkBoxContainer}>
            <VrelCheckBox
              testID="terms.consent"
              checked={isChecked}
              description=""
              style={style.checkBox}
              accessibilityLabel={t('termsComponent.acceptTermsText').replace(/<[^>]*>/g, '')}
              onChange={setChecked}
            />
            <View style={consent}>
              <VrelHtml styleName="" html={t('termsComponent.acceptTermsText')} customTagStyles={html} />
            </View>
          </View>
          <View style={buttons}>
            <VrelButton testID="terms.accept" buttonStyle={style.acceptButton} onPress={accept}>
              <Text style={style.buttonText}>{t('termsComponent.acceptTosButtonText')}</Text>
            </VrelButton>
            <TouchableOpacity testID="terms.reject" accessibilityRole="button" style={style.closeButton} onPress={reject}>
              <Text style={style.closeButtonText}>{t('termsComponent.tosModalRejectText')}</Text>
            </TouchableOpacity>
          </View>
        </Animated.View>
      </Animated.View>
    </SheetFrame>
  )
})
