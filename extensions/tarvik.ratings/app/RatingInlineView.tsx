import { showAlert } from '@app/device/alert'
import { bindStyle, KeyboardAwareScrollView, Subtitle, Text, TextInput, Title, View } from '@app/kit'
import { mayHaveWorked } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { reloadInBackground } from 'tarvik.loyalty/app/state/performReload'
import { useAnswer } from 'tarvik.vrelmont/app/dialogs/useAnswer'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from './names'
import { GradePicker } from './pickers'
import { RatingReferralComponent } from './RatingReferralComponent'
import { errorMessages, errorTitles, type LocationIdentifier, type Referral, sendRating } from './rating'
import { t } from './texts'

export interface RatingInlineViewProps {
  locationIdentifier?: LocationIdentifier
  shop?: { value?: string | number }
  /** Whether the view fills a whole screen, and not a dialog. */
  screenLayout?: boolean
  /** Called exactly once, however the view is closed. */
  onClose?: () => void
  /** Closes the dialog. Undefined if the view is shown as a screen. */
  closeModal?: () => void
}

/** Returns a function that closes the view. */
function useClosing({ onClose = () => undefined, closeModal }: RatingInlineViewProps) {
  const isHere = useIsHere()
  const answer = useAnswer(onClose)
  return () => {
    if (!answer()) return
    onClose()
    if (closeModal) closeModal()
    else if (isHere()) goBack()
  }
}

/** Sends the rating, one request at a time. If sending fails, the customer's entries are kept. */
function useSending({ locationIdentifier = {}, shop }: RatingInlineViewProps, close: () => void, onSent: () => void) {
  const dispatch = useDispatch()
  const [isSending, setSending] = useState(false)
  const [referral, setReferral] = useState<Referral>()
  async function send(score: number, comment?: string) {
    if (score === 0) return showAlert(t('hintDialogTitle'), t('missingRatingDialogText'))
    setSending(true)
    try {
      const pages = await sendRating({ score, comment, locationIdentifier, shop })
      onSent()
      dispatch(reloadInBackground())
      if (pages) return setReferral(pages)
      showAlert(t('finishedRatingDialogTitle'), t('finishedRatingDialogText'), [{ text: 'OK', onPress: close }])
    } catch (error) {
      alertError(error, { errorTitles, errorMessages }, mayHaveWorked(error) && t('maybeSentMessage'))
    } finally {
      setSending(false)
    }
  }
  return { isSending, referral, send }
}

/** A key for the rated visit or purchase, so that a typed comment doesn't appear for the next one. */
const nameOf = ({ locationIdentifier, shop }: RatingInlineViewProps) => JSON.stringify([locationIdentifier, shop?.value])

/** Lets the customer rate a visit or purchase, with a comment if they like. */
export const RatingInlineView = bindStyle(ext('RatingInlineView'))<RatingInlineViewProps>(props => {
  const { screenLayout = false, style } = props
  const points = useSelector(state => getVrelSettings(state, 'user-ratings')?.rating_points) ?? 0
  const { typed, type, forget } = useTyped<{ rating: number; comment: string }>(`rating ${nameOf(props)}`)
  const { rating = 0, comment } = typed
  const close = useClosing(props)
  const { isSending, referral, send } = useSending(props, close, () => forget(typed))
  if (referral) return <RatingReferralComponent referral={referral} onClose={close} />
  return (
    <KeyboardAwareScrollView
      testID={ext('RatingInlineView')}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={style.mainContent}
    >
      <View style={{ marginTop: screenLayout ? 30 : 60, paddingHorizontal: 15, gap: 10 }}>
        <Title style={style.ratingsTitle}>{t('ratingsTitle', { count: points, points })}</Title>
        {/* This text promises points for a rating, so it is only shown if there are any. */}
        {points > 0 && <Subtitle style={style.ratingsSubtitle}>{t('ratingsText', { count: points, points })}</Subtitle>}
      </View>
      <View style={{ marginVertical: 25 }}>
        <GradePicker rating={rating} onChange={changed => type({ rating: changed })} />
      </View>
      <View style={{ padding: 15, gap: 15 }}>
        <TextInput
          kind="longText"
          testID="input.feedback"
          numberOfLines={5}
          maxLength={1024}
          accessibilityLabel={t('feedbackPlacholderText')}
          placeholder={t('feedbackPlacholderText')}
          value={comment ?? ''}
          onChangeText={text => type({ comment: text })}
          {...style.ratingsFeedbackBox}
          style={{ ...style.ratingsFeedbackBox?.style, height: 120, textAlignVertical: 'top' }}
        />
        <VrelButton testID="button.send" iconName="send_rating" loading={isSending} onPress={() => send(rating, comment)}>
          {t('sendRatingButtonText')}
        </VrelButton>
        {!screenLayout && (
          <Text testID="button.skip" accessibilityRole="button" style={{ ...style.ratingsText, padding: 12 }} onPress={close}>
            {t('sendRatingLaterText')}
          </Text>
        )}
      </View>
    </KeyboardAwareScrollView>
  )
})
