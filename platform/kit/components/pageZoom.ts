/** Returns whether the customer has enlarged the whole page with two fingers. Always false on phones. */
export const isPageZoomed = () => (globalThis.visualViewport?.scale ?? 1) > 1.01
