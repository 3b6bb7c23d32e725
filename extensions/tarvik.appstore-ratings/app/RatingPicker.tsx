import { useBusy } from '@app/framework'
import { KeyboardAwareScrollView, Text, TextInput, Title, View, variable } from '@app/kit'
import { type ReactNode, useState } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { useAnswer } from 'tarvik.vrelmont/app/dialogs/useAnswer'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type LocationIdentifier, trackInternalFeedback, triggerAppRating } from './appRating'
import { t } from './texts'

interface RatingPickerProps {
  closeModal: () => void
  locationIdentifier?: LocationIdentifier
  showInternalFeedback?: boolean
}

const buttonStyle = 'general lg-vrel-button'
const errorTables = {
  errorTitles: { UNEXPECTED_ERROR: 'brivola.application.errorTitle' },
  errorMessages: { UNEXPECTED_ERROR: 'brivola.application.unexpectedErrorMessage' },
}

function Question({ title, description, children }: { title: string; description: string; children: ReactNode }) {
  return (
    <>
      <Title styleName="h-center">{title}</Title>
      <Text styleName="h-center md-gutter-vertical">{description}</Text>
      {children}
    </>
  )
}

const Skip = ({ testID, onPress }: { testID: string; onPress: () => void }) => (
  <Text testID={testID} accessibilityRole="button" styleName="h-center md-gutter-top" style={{ padding: 12 }} onPress={onPress}>
    {t('ratingsModal.skipButtonText')}
  </Text>
)

/** Asks customers whether they like the app: "yes" leads to the app store, "no" to a text box for feedback. */
export function RatingPicker(props: RatingPickerProps) {
  const { closeModal, locationIdentifier = {}, showInternalFeedback = false, ...rest } = props
  const [isGivingFeedback, setGivingFeedback] = useState(showInternalFeedback)
  const { typed, type, forget } = useTyped<{ feedback: string }>('feedback')
  const { feedback = '' } = typed
  const { isBusy, run } = useBusy()
  /** The comment that says that the customer has skipped the visible question. */
  const nothing = isGivingFeedback ? '' : undefined
  // Customers who close the dialog without an answer must not be asked again after each reward.
  const answer = useAnswer(() => void trackInternalFeedback(nothing, locationIdentifier))
  const send = (comment?: string) =>
    run(async () => {
      answer()
      try {
        await trackInternalFeedback(comment, locationIdentifier)
        forget()
        closeModal()
        return 'leaving'
      } catch (error) {
        alertError(error, errorTables)
        return undefined
      }
    })
  const rate = () => {
    answer()
    void triggerAppRating(locationIdentifier)
    closeModal()
  }
  const frame = { borderWidth: 1, borderColor: variable('text.color'), borderRadius: 8, marginBottom: 16 }
  return (
    <KeyboardAwareScrollView
      testID="tarvik.appstore-ratings.RatingPicker"
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: variable('backgroundColor') }}
      contentContainerStyle={{ padding: variable('largeGutter') }}
      {...rest}
    >
      {isGivingFeedback ? (
        <Question title={t('ratingsModal.secondaryTitle')} description={t('ratingsModal.secondaryDescription')}>
          <View style={frame}>
            <TextInput
              kind="longText"
              testID="input.internalFeedback"
              style={{ height: 100 }}
              accessibilityLabel={t('ratingsModal.feedbackPlaceholder')}
              placeholder={t('ratingsModal.feedbackPlaceholder')}
              value={feedback}
              onChangeText={text => type({ feedback: text })}
            />
          </View>
          <VrelButton
            testID="button.sendInternalFeedback"
            styleName={buttonStyle}
            loading={isBusy}
            onPress={() => send(feedback)}
          >
            {t('ratingsModal.sendButtonText')}
          </VrelButton>
          <Skip testID="button.skipInternalFeedback" onPress={() => send(nothing)} />
        </Question>
      ) : (
        <Question title={t('ratingsModal.primaryTitle')} description={t('ratingsModal.primaryDescription')}>
          <View styleName="horizontal" style={{ gap: variable('mediumGutter') }}>
            <View styleName="flexible">
              <VrelButton testID="button.decline" styleName={buttonStyle} onPress={() => setGivingFeedback(true)}>
                {t('ratingsModal.declineButtonText')}
              </VrelButton>
            </View>
            <View styleName="flexible">
              <VrelButton testID="button.confirm" styleName={buttonStyle} onPress={rate}>
                {t('ratingsModal.confirmButtonText')}
              </VrelButton>
            </View>
          </View>
          <Skip testID="button.skip" onPress={() => send(nothing)} />
        </Question>
      )}
    </KeyboardAwareScrollView>
  )
}
