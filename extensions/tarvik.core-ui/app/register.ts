import { registerIcons } from '@app/kit'
import { icons } from './icons/icons'

registerIcons(icons)
