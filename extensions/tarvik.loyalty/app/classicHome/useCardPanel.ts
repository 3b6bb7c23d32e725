import { useState } from 'react'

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
