import { Text as NativeText, type TextProps } from 'react-native'

type Scaling = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>

let scaling: Scaling = {}

/** Limits how much the phone's font size setting enlarges texts in dialogs. The kit sets the same limits for all other texts. */
export function setDialogScaling(values: Scaling): void {
  scaling = values
}

export const Text = (props: TextProps) => <NativeText {...scaling} {...props} />
