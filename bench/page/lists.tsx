import { ListView, ScrollView } from '@app/kit'
import { loaded } from '@app/resources'
import type { ReactNode } from 'react'
import { EXTENSION_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import GenericListScreen from 'tarvik.loyalty/app/configuredScreens/list/ConfiguredListScreen'
import { registerDataSource } from 'tarvik.loyalty/app/configuredScreens/registries'
import { ActivityFeed } from 'tarvik.loyalty/app/history/ActivityFeed'
import { CLIENT_BOUNTY_SCHEMA } from 'tarvik.loyalty/app/names'
import { RewardList } from 'tarvik.loyalty/app/rewards/lists/RewardList'
import { getBounties } from 'tarvik.loyalty/app/state/selectors'
import { openApp, screenProps } from './app'
import { picture } from './rows'

const many = <Item,>(count: number, make: (index: number) => Item) => Array.from({ length: count }, (_, index) => make(index))

const cards = many(1000, id => ({ id, title: `Reward ${id}`, progress: (id % 10) / 10 }))
export const rewards = many(5000, id => ({
  id,
  name: `Reward ${id}`,
  image: picture.uri,
  needed_points: id,
  cr_points: 500,
  is_redeemable: id < 500,
  show_progress_bar: true,
}))
const activities = many(5000, index => ({
  uuid: String(index),
  message: `Purchase ${index}`,
  points: index,
  activity_class: 0,
  created: '05.01.2026 09:30:00',
}))

const press = () => {}
const renderCard = ({ title, progress }: (typeof cards)[number]) => (
  <RewardCard imageSource={picture} title={title} subtitle="Until 31 December" progress={progress} onPress={press} />
)
const fetchActivities = async () => ({ count: activities.length, results: activities, next: undefined })

registerDataSource('BENCH', { get: state => getBounties(state).in_shop, fetch: () => () => undefined })

const lists: Record<string, () => ReactNode> = {
  cards: () => <ListView data={cards} renderRow={renderCard} />,
  activities: () => <ActivityFeed fetchFunction={fetchActivities} />,
  rewards: () => <RewardList scrollEnabled getBounties={getBounties} />,
  configured: () => <GenericListScreen {...screenProps({ dataType: 'BENCH', uiComponentName: 'RewardListItem' })} />,
  rewardsOnPage: () => (
    <ScrollView>
      <RewardList getBounties={getBounties} />
    </ScrollView>
  ),
}

/** Shows one of the app's long lists to a signed-in customer. */
export const openList = (name: string) =>
  openApp(lists[name]!(), [
    loaded(EXTENSION_SETTINGS_SCHEMA, {}),
    loaded(CLIENT_BOUNTY_SCHEMA, { in_shop: rewards, contest: [] }),
  ])

const FLICKS = 12
const PIXELS = 600
const FLICK_MS = 350

/** Returns the list once it has rows. */
export const findList = () =>
  [...document.querySelectorAll('div, ul')].find(
    ({ scrollHeight, clientHeight }) => clientHeight > 400 && scrollHeight > 2 * clientHeight,
  )

/** Scrolls through the list like a thumb. */
export async function scroll() {
  const list = findList()!
  for (let flick = 0; flick < FLICKS; flick++) {
    list.scrollBy({ top: PIXELS, behavior: 'smooth' })
    await new Promise(resolve => setTimeout(resolve, FLICK_MS))
  }
  return { reached: list.scrollTop }
}
