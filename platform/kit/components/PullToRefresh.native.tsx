import { RefreshControl, type RefreshControlProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'

/** Pass this as `refreshControl`. On Android, `style` also contains the scroll view's style. */
export const PullToRefresh = bindStyle('brivola.ui.PullToRefresh')<Kit<RefreshControlProps>>(({ style, styleName, ...props }) => {
  const { tintColor, colors, progressBackgroundColor, ...frame } = style
  return (
    <RefreshControl
      tintColor={tintColor}
      colors={colors && [colors].flat()}
      progressBackgroundColor={progressBackgroundColor}
      {...props}
      style={leafStyle(frame)}
    />
  )
})
