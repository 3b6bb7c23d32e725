import { Image, View } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { ext as loyalty } from 'tarvik.loyalty/app/names'

/**
 * Code with mistakes that the type check has to find. It never runs. The type check fails if one of the marked lines is accepted.
 */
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
