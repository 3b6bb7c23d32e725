export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; isPreferred?: boolean; onPress?(): void }

/**
 * `cancelable`: true if a tap outside or the back button also cancels the alert, false if only its buttons close it. By default,
 * the browser's back button presses the cancel button, or the only button.
 */
export type AlertOptions = { cancelable?: boolean }

export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
