import type { ComponentType } from 'react'
import { Banners } from './Banners'
import { Buttons } from './Buttons'
import { Cards } from './Cards'
import { Dialogs } from './Dialogs'
import { Fields } from './Fields'
import { Filters } from './Filters'
import { HtmlTexts } from './HtmlTexts'
import { Icons } from './Icons'
import { Layouts } from './Layouts'
import { Lists } from './Lists'
import { Maps } from './Maps'
import { Media } from './Media'
import { Pictures } from './Pictures'
import { Services } from './Services'
import { Sheets } from './Sheets'
import { Slides } from './Slides'
import { States } from './States'
import { Steps } from './Steps'
import { Surfaces } from './Surfaces'
import { Tabs } from './Tabs'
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
  { name: 'MapView', Content: Maps },
  { name: 'Layouts', Content: Layouts },
  { name: 'Icon', Content: Icons },
  { name: 'VrelButton', Content: VrelButtons },
  { name: 'VrelHtml', Content: HtmlTexts },
  { name: 'FastImage', Content: Pictures },
  { name: 'BannerSwiper', Content: Banners },
  { name: 'FeatureSlider', Content: Slides },
  { name: 'GenericFilter', Content: Filters },
  { name: 'BottomSheet', Content: Sheets },
  { name: 'RewardCard', Content: Cards },
  { name: 'TabBar', Content: Tabs },
  { name: 'AmountPicker', Content: Steps },
  { name: 'Dialog', Content: Dialogs },
  { name: 'OfflineNotice', Content: Services },
]
