import { type Drawing, registerIcons } from '@app/kit'
import { createElement } from 'react'
import { icons } from './icons/icons'

const whenDrawn =
  (load: () => Drawing): Drawing =>
  props =>
    createElement(load(), props)

registerIcons(Object.fromEntries(Object.entries(icons).map(([name, load]) => [name, whenDrawn(load)])))
