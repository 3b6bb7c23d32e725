/*
 * Holds two dialogs that can follow the congratulations: one offers points for a Facebook post,
 * the other suggests archiving a receipt. The Facebook dialog takes its state from
 * useFacebookPosting, and that state selects both the texts and the buttons. It moves from idle to
 * posting and then to done, or back to idle if the attempt fails. The receipt dialog keeps no
 * state: it closes, and opens the scan screen if the customer agrees. Both close themselves before
 * they call onClose.
 */
import { bindStyle, Text, Title, TouchableOpacity, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { useAnswer } from 'tarvik.vrelmont/app/dialogs/useAnswer'
import { ext } from '../names'
import type { LocationIdentifier, Shop } from '../records'
import { t } from '../texts'
import { useFacebookPosting } from './facebookPosting'

interface FacebookPostingModalProps {
  locationIdentifier?: LocationIdentifier
  onClose?: () => void
  shop?: Shop | null
  closeModal: () => void
}

/**
 * Returns the title and the text for a state. With 'idle', a count of 10 and a shop title, the
 * text is facebookPostingTextShop with both values. If the title is missing or empty, the variant
 * without a shop is used, so no gap appears in the sentence.
 */
function postingTexts(state: 'idle' | 'posting' | 'done', count: number, shop?: string) {
  if (state === 'posting') return [t('doingFacebookPostingTitle'), t('doingFacebookPostingText')]
  if (state === 'done') {
    const text = shop ? t('facebookPostingDoneTextShop', { count, shop }) : t('facebookPostingDoneText', { count })
    return [t('facebookPostingDoneTitle'), text]
  }
  // Reached for 'idle', which is also the state after a failed attempt, so the customer sees the
  // offer again.
  const text = shop ? t('facebookPostingTextShop', { count, shop }) : t('facebookPostingText', { count })
  return [t('facebookPostingTitle', { count }), text]
}

/** Offers the customer points for a Facebook post about their visit. */
export const FacebookPostingModal = bindStyle(ext('FacebookPostingModal'))<FacebookPostingModalProps>(props => {
  // Without a location, the report to the server carries just the post's ID. The empty onClose
  // lets the code below call it without a check.
  const { locationIdentifier = {}, onClose = () => undefined, shop, closeModal, style } = props
  // Used for the texts alone. The points themselves come from the server, and without the setting
  // the texts say 0.
  const count = useSelector(getAppSettings)?.facebook_posting_points ?? 0
  const answer = useAnswer(onClose)
  // Shared by the buttons and by the alert about a refused post. If answer() returns false,
  // neither closeModal nor onClose is called here.
  function close() {
    if (!answer()) return
    closeModal()
    onClose()
  }
  const { state, start } = useFacebookPosting(locationIdentifier, shop, close)
  const [title, text] = postingTexts(state, count, shop?.title)
  return (
    <View testID="modal.facebookPosting" styleName="md-gutter">
      <Title style={style.facebookTitle}>{title}</Title>
      <Text style={style.facebookText}>{text}</Text>
      {state === 'done' ? (
        <VrelButton testID="facebookPosting.done" iconName="proceed_after_fb_post" onPress={close}>
          <Text>{t('continueAfterSuccessfullFacebookPosting')}</Text>
        </VrelButton>
      ) : (
        <>
          <VrelButton testID="facebookPosting.post" iconName="send_fb_post" loading={state === 'posting'} onPress={start}>
            <Text>{t('sendFacebookPostButtonText')}</Text>
          </VrelButton>
          <TouchableOpacity testID="facebookPosting.close" accessibilityRole="button" onPress={close}>
            <Text styleName="h-center md-gutter">{t('dontSendFacebookPostButtonText')}</Text>
          </TouchableOpacity>
        </>
      )}
    </View>
  )
})

interface ReceiptArchiveModalProps {
  closeModal?: () => void
  onClose?: () => void
}

/** Suggests keeping a photo of the receipt, for example for a warranty. */
export const ReceiptArchiveModal = bindStyle(ext('ReceiptArchiveModal'))<ReceiptArchiveModalProps>(
  ({ closeModal, onClose, style }) => {
    // Both callbacks are optional. The dialog goes first, so whatever onClose starts doesn't have
    // to compete with it.
    function close() {
      closeModal?.()
      onClose?.()
    }
    // Closes before navigating, so the dialog isn't left open over the scan screen. onClose is
    // therefore called for both buttons and doesn't tell the caller which one was pressed.
    function archive() {
      close()
      const params = { isReceiptArchive: true, isOpenInNavStack: true }
      NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, 'tarvik.invoice.ScanInvoiceScreen')
    }
    return (
      <View testID="modal.receiptArchive" style={style.mainContent}>
        <Title style={style.archiveTitle}>{t('receiptArchiveModalTitle')}</Title>
        <Text style={style.archiveText}>{t('receiptArchiveModalMessage')}</Text>
        <VrelButton testID="receiptArchive.scan" onPress={archive}>
          <Text>{t('scanReceiptButtonText')}</Text>
        </VrelButton>
        <TouchableOpacity testID="receiptArchive.close" accessibilityRole="button" onPress={close}>
          <Text styleName="h-center md-gutter">{t('dontArchiveReceiptButtonText')}</Text>
        </TouchableOpacity>
      </View>
    )
  },
)
