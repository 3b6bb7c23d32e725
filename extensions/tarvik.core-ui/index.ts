import { registerIcons } from '@app/kit'
import { icons } from './app/icons'

export { brivola } from './app/texts'

registerIcons(icons)
