import { bindStyle } from '../style/bindStyle'
import { columnByDefault } from './direction'
import { Pressed } from './Pressed'

export const TouchableOpacity = bindStyle('brivola.ui.TouchableOpacity', columnByDefault)(Pressed)
