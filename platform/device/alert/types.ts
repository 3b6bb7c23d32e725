export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; isPreferred?: boolean; onPress?(): void }

/** Whether a tap outside the alert or the back button closes it. If unset, only the browser's back button can. */
export type AlertOptions = { cancelable?: boolean }

export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) => void
