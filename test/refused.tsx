import { Image, View } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { ext as loyalty } from 'tarvik.loyalty/app/names'

/** Code that must not compile. It never runs: the type check fails if it accepts one of the marked lines. */
export const misspeltStyleNames = (
  <View styleName="horizontal md-gutter-left">
    {/* @ts-expect-error */}
    <View styleName="medium-guter-lef" />
    {/* @ts-expect-error */}
    <Image styleName="medium roundedcorners" />
  </View>
)

export function openWrongScreens() {
  navigateTo(loyalty('BountyDetailsScreen'), { bountyId: 1 })
  // @ts-expect-error
  navigateTo(loyalty('BountyDetailScreen'), { bountyId: 1 })
  // @ts-expect-error
  navigateTo(loyalty('BountyDetailsScreen'), { bountyIdd: 1 })
  // @ts-expect-error
  navigateTo('brivola.rss-videos.VideoDetails', { id: 1 })
  // @ts-expect-error
  NavigationStacks.openStack('', { bountyIdd: 1 }, loyalty('BountyDetailsScreen'))
}
