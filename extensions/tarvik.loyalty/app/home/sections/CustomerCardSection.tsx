/*
 * Offers the customer's card as a button or an explaining card, and leaves the sliding in to
 * home.showLoyaltyCard.
 */
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { CollectOption } from './CollectOption'

/** Slides the customer's card in; the one section that works offline. */
export function CustomerCardSection({ home }: SectionProps) {
  // Without a card to show, the section disappears instead of offering a dead button.
  if (!home.canShowCard) return null
  return (
    <CollectOption
      home={home}
      testID="button.loyaltyCard"
      iconName="show_loyalty_card"
      defaultIcon="loyalty-card"
      text={t('showLoyaltyCardButtonText')}
      title={t('loyaltyCardCardSectionTitle')}
      description={t('loyaltyCardCardSectionDescription')}
      action={t('showLoyaltyCardButtonText')}
      onPress={home.showLoyaltyCard}
    />
  )
}
