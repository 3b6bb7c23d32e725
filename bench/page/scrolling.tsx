import { theme } from '@app/client/configuration/theme'
import { List, StyleProvider } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { createRoot } from 'react-dom/client'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { getTheme } from 'tarvik.vethora/app/getTheme'

interface Reward {
  id: number
  title: string
  progress: number
}

const rewards: Reward[] = Array.from({ length: 1000 }, (_, id) => ({ id, title: `Reward ${id}`, progress: (id % 10) / 10 }))
const picture = { uri: 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==' }
const open = () => {}

const renderCard = ({ item }: { item: Reward }) => (
  <RewardCard imageSource={picture} title={item.title} subtitle="150 stars" progress={item.progress} onPress={open} />
)

const FLICKS = 12
const PIXELS = 600
const FLICK_MS = 350

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Scrolls through a list of reward cards as a thumb does, and counts the tasks that hold up the page for more than 50 ms. */
export async function scrollCards() {
  const { canonicalName } = theme.attributes
  const style = resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  const box = document.body.appendChild(document.createElement('div'))
  box.style.cssText = 'position:fixed;inset:0;display:flex'
  createRoot(box).render(
    <StyleProvider style={style}>
      <List<Reward> testID="rewards" data={rewards} renderItem={renderCard} keyExtractor={({ id }) => String(id)} />
    </StyleProvider>,
  )
  await wait(2000)

  let longTasks = 0
  const observer = new PerformanceObserver(tasks => {
    longTasks += tasks.getEntries().length
  })
  observer.observe({ type: 'longtask' })
  const list = document.querySelector('[data-testid=rewards]')
  for (let flick = 0; flick < FLICKS; flick++) {
    list?.scrollBy({ top: PIXELS, behavior: 'smooth' })
    await wait(FLICK_MS)
  }
  return { longTasks }
}
