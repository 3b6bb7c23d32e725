import { ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import type { Kit } from './kitProps'
import { scrolling } from './scrolling'

export const ScrollView = bindStyle('brivola.ui.ScrollView')((props: Kit<ScrollViewProps>) => (
  <NativeScrollView {...scrolling(props)} />
))
