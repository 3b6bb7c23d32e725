import { RefreshControl, type RefreshControlProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'

/** For the prop `refreshControl`. On Android, the scroll view is rendered inside this control, and passes its own style to it. */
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
