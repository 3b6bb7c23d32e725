import { View } from '@app/kit'
import { LoadFailure } from '../loadFailure/LoadFailure'
import { t } from '../texts'
import { HomeButton } from './sections/HomeButton'

interface HomeFailureProps {
  onRetry: () => void
  /** Absent for a customer without a card. */
  showCard?: () => void
}

/** The till still wants the card while the server is down. */
export const HomeFailure = ({ onRetry, showCard }: HomeFailureProps) => (
  <>
    {showCard && (
      <View styleName="lg-gutter-top">
        <HomeButton
          testID="button.loyaltyCard"
          iconName="show_loyalty_card"
          defaultIcon="loyalty-card"
          text={t('showLoyaltyCardButtonText')}
          onPress={showCard}
        />
      </View>
    )}
    <LoadFailure testID="loyalty.error" onRetry={onRetry} />
  </>
)
