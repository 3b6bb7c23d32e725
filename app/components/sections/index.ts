import type { ComponentType } from 'react'
import { Banners } from './Banners'
import { Buttons } from './Buttons'
import { Fields } from './Fields'
import { HtmlTexts } from './HtmlTexts'
import { Icons } from './Icons'
import { Layouts } from './Layouts'
import { Lists } from './Lists'
import { Media } from './Media'
import { States } from './States'
import { Surfaces } from './Surfaces'
import { Texts } from './Texts'
import { VrelButtons } from './VrelButtons'

export const sections: { name: string; Content: ComponentType }[] = [
  { name: 'Text', Content: Texts },
  { name: 'Button', Content: Buttons },
  { name: 'TextInput', Content: Fields },
  { name: 'Card', Content: Surfaces },
  { name: 'EmptyStateView', Content: States },
  { name: 'Carousel', Content: Media },
  { name: 'ListView', Content: Lists },
  { name: 'Layouts', Content: Layouts },
  { name: 'Icon', Content: Icons },
  { name: 'VrelButton', Content: VrelButtons },
  { name: 'VrelHtml', Content: HtmlTexts },
  { name: 'BannerSwiper', Content: Banners },
]
