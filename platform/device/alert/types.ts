export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; isPreferred?: boolean; onPress?(): void }

/**
 * `cancelable`: a tap outside and the back button close it too, as its cancel button does. False: only a button does. Unless told,
 * the browser's back button presses the one that cancels, or the only one.
 */
export type AlertOptions = { cancelable?: boolean }

export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
