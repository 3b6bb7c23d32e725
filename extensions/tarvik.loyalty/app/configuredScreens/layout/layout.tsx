import { bindStyle, View } from '@app/kit'
import type { ReactNode } from 'react'
import { ext } from '../../names'

interface BoxProps {
  styleName?: string
  style?: any
  testID?: string
  children?: ReactNode
}

/** Space between components. */
export const GutterComponent = ({ styleName = '', style, testID }: BoxProps) => (
  <View testID={testID || undefined} styleName={styleName} style={style} />
)

/** Places components side by side, unless its style says otherwise. */
export const RowComponent = bindStyle(ext('RowComponent'))(({ style, testID, children }: BoxProps) => (
  <View testID={testID || undefined} style={style}>
    {children}
  </View>
))
