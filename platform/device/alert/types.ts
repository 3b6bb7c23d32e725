export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; isPreferred?: boolean; onPress?(): void }

/**
 * If `cancelable` is true, a tap outside the alert or the back button also cancels it. If it is false, only the alert's buttons
 * close it. By default, the browser's back button presses the cancel button, or the only button.
 */
export type AlertOptions = { cancelable?: boolean }

export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
