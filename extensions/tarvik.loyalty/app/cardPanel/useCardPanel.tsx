import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { getLoyaltyCard } from './loyaltyCard'

interface CardPanel {
  onCardPress(): void
}

/**
 * Returns a function that shows the customer's card, and the `onRef` for the card's panel. If the panel is still loading when the
 * customer presses the button, the card opens as soon as it is loaded.
 */
export function useCardPanel() {
  const [card] = useState(() => {
    let panel: CardPanel | undefined
    let isAwaited = false
    return {
      show() {
        if (panel) panel.onCardPress()
        else isAwaited = true
      },
      onRef(loaded: CardPanel) {
        panel = loaded
        if (isAwaited) loaded.onCardPress()
        isAwaited = false
      },
    }
  })
  return card
}

/** The customer's card. A separate component, so that only the card renders again when the screen gains or loses the focus. */
export function CardOfScreen({ onRef }: Pick<ReturnType<typeof useCardPanel>, 'onRef'>) {
  const isScreenActive = useIsFocused()
  const Panel = getExtension<{ LoyaltyCard?: AnyComponent }>('tarvik.loyalty-card')?.LoyaltyCard
  return Panel && <Panel CustomerCard={getLoyaltyCard()} isScreenActive={isScreenActive} onRef={onRef} />
}
