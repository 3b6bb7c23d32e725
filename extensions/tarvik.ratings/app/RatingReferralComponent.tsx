import { openUrl } from '@app/device/links'
import { bindStyle, ScrollView, Text, Title, View } from '@app/kit'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from './names'
import type { Referral } from './rating'
import { t } from './texts'

interface RatingReferralComponentProps {
  onClose: () => void
  referral?: Referral
}

function titleOf({ facebook, google }: Referral): string {
  if (!facebook) return t('ratingsReferralGoogleTitle')
  return t(google ? 'ratingsReferralTitle' : 'ratingsReferralFacebookTitle')
}

/** Shown after a rating. Asks the customer to rate the client on public review sites, too. */
export const RatingReferralComponent = bindStyle(ext('RatingReferralComponent'))<RatingReferralComponentProps>(props => {
  const { onClose, referral = {}, style } = props
  const open = (address: string) => () => {
    onClose()
    void openUrl(address)
  }
  return (
    <ScrollView testID="rating.referral" contentContainerStyle={{ flexGrow: 1 }}>
      <View style={{ ...style.mainContent, padding: 15 }}>
        <Title style={{ ...style.ratingsTitle, marginTop: 60 }}>{titleOf(referral)}</Title>
        <View>
          {referral.facebook && (
            <View style={{ marginTop: 40 }}>
              <VrelButton testID="button.facebook" iconName="rating_referral_facebook" onPress={open(referral.facebook)}>
                {t('sendRatingReferralFacebookButtonText')}
              </VrelButton>
            </View>
          )}
          {referral.google && (
            <View style={{ marginTop: 40 }}>
              <VrelButton testID="button.google" iconName="rating_referral_google" onPress={open(referral.google)}>
                {t('sendRatingReferralGoogleButtonText')}
              </VrelButton>
            </View>
          )}
        </View>
        <Text testID="button.later" accessibilityRole="button" style={{ ...style.ratingsText, padding: 12 }} onPress={onClose}>
          {t('sendRatingReferralLaterText')}
        </Text>
      </View>
    </ScrollView>
  )
})
