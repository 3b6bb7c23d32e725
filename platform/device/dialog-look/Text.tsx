import { Text as NativeText, type TextProps } from 'react-native'

type Scaling = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>

let scaling: Scaling = {}

/** Sets how far the dialogs' texts follow the phone's text size. The kit passes on what holds for all texts of the app. */
export function setDialogScaling(values: Scaling): void {
  scaling = values
}

export const Text = (props: TextProps) => <NativeText {...scaling} {...props} />
