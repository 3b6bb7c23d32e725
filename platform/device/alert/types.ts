export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; isPreferred?: boolean; onPress?(): void }

/**
 * `cancelable`: true if a tap outside the alert and the back button also cancel it, false if only its buttons close it. If unset,
 * only the browser's back button works: it presses the cancel button, or the only button.
 */
export type AlertOptions = { cancelable?: boolean }

export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
