import { theme } from '@app/client/configuration/theme'
import { createApp } from '@app/framework/extensions/app'
import { ListView, ScrollView, StyleProvider } from '@app/kit'
import { loaded } from '@app/resources'
import { appWillMount as makeStore } from 'brivola.redux/app/store'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { Provider } from 'react-redux'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { ActivityFeed } from 'tarvik.loyalty/app/history/ActivityFeed'
import { CLIENT_BOUNTY_SCHEMA } from 'tarvik.loyalty/app/names'
import { BountyList } from 'tarvik.loyalty/app/rewards/lists/BountyList'
import { getBounties } from 'tarvik.loyalty/app/state/selectors'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { renderProvider } from 'tarvik.vrelmont/app/render'
import { extensionRegistry } from '../../extensions'
import { picture } from './rows'

const many = <Item,>(count: number, make: (index: number) => Item) => Array.from({ length: count }, (_, index) => make(index))

const cards = many(1000, id => ({ id, title: `Reward ${id}`, progress: (id % 10) / 10 }))
const rewards = many(5000, id => ({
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
const fetchActivities = async () => ({ count: activities.length, results: activities, next: null, previous: null })

const lists: Record<string, () => ReactNode> = {
  cards: () => <ListView data={cards} renderRow={renderCard} />,
  activities: () => <ActivityFeed fetchFunction={fetchActivities} />,
  rewards: () => <BountyList scrollEnabled getBounties={getBounties} />,
  rewardsOnPage: () => (
    <ScrollView>
      <BountyList getBounties={getBounties} />
    </ScrollView>
  ),
}

/** Shows one of the app's long lists to a customer who is signed in. */
export async function openList(name: string) {
  const app = createApp(extensionRegistry, {})
  await makeStore(app)
  const store = app.getStore()
  store.dispatch(setAccessToken('token'))
  store.dispatch(loaded(CLIENT_BOUNTY_SCHEMA, { in_shop: rewards, contest: [] }))
  const { canonicalName } = theme.attributes
  const style = resolveThemeStyle(theme.attributes as any, { [canonicalName]: getTheme })
  const box = document.body.appendChild(document.createElement('div'))
  box.style.cssText = 'display: flex; flex-direction: column; height: 800px'
  createRoot(box).render(
    <Provider store={store}>
      <StyleProvider style={style}>{renderProvider(lists[name]!())}</StyleProvider>
    </Provider>,
  )
}

const FLICKS = 12
const PIXELS = 600
const FLICK_MS = 350

/** Scrolls through the list as a thumb does. */
export async function scroll() {
  const list = [...document.querySelectorAll('div')].find(
    ({ scrollHeight, clientHeight }) => clientHeight > 400 && scrollHeight > 2 * clientHeight,
  )!
  for (let flick = 0; flick < FLICKS; flick++) {
    list.scrollBy({ top: PIXELS, behavior: 'smooth' })
    await new Promise(resolve => setTimeout(resolve, FLICK_MS))
  }
  return { reached: list.scrollTop }
}
