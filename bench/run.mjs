// npm run bench [-- ROUNDS] [--beside CHECKOUT]: measures how fast the app is in the browser, with and without CPU throttling,
// and writes bench/results.md. `--beside` compares the app with the one in another checkout of the repository.
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { installMissing, root } from '../scripts/install.mjs'
import { buildOf, builds, serveBuilds } from './builds.mjs'
import { comparisonTable, table } from './table.mjs'

const { positionals, values } = parseArgs({ options: { beside: { type: 'string' } }, allowPositionals: true })
const rounds = Number(positionals[0] ?? 5)
if (!(rounds > 0)) throw new Error(`"${positionals[0]}" isn't a number of rounds. To compare two versions, use --beside.`)
const other = values.beside && buildOf(values.beside)
await installMissing()
const { openBrowser } = await import('./browser.mjs')
const stop = await serveBuilds(other ? [other] : [])
const browser = await openBrowser()
const { startUp, customerStart, moveAround, inPage, scroll } = browser

/**
 * The measurements. Each round runs all of them, so that a busy machine affects them equally. Each function returns a record of
 * numbers.
 */
const measurements = {
  app: () => customerStart(builds.app.url),
  minimal: () => startUp(builds.minimal.url),
  moves: () => moveAround(builds.app.url),
  fastApp: () => customerStart(builds.app.url, 1),
  // Simulates a real connection, on which each request takes a tenth of a second.
  networkApp: () => customerStart(builds.app.url, 1, 100),
  fastMinimal: () => startUp(builds.minimal.url, { speed: 1 }),
  fastMoves: () => moveAround(builds.app.url, 1),
  kitRows: () => inPage(builds.page.url, 'drawRows', 'kit'),
  plainRows: () => inPage(builds.page.url, 'drawRows', 'plain'),
  list: () => inPage(builds.page.url, 'readResources'),
  theme: () => inPage(builds.page.url, 'resolveTheme'),
  cards: () => scroll(builds.page.url, 'cards'),
  activities: () => scroll(builds.page.url, 'activities'),
  rewards: () => scroll(builds.page.url, 'rewards'),
  rewardsOnPage: () => scroll(builds.page.url, 'rewardsOnPage'),
  configuredList: () => scroll(builds.page.url, 'configured'),
  home: () => inPage(builds.page.url, 'openScreen', 'home'),
  configuredHome: () => inPage(builds.page.url, 'openScreen', 'configured'),
}

if (other) {
  Object.assign(measurements, {
    otherApp: () => customerStart(other.url),
    otherMoves: () => moveAround(other.url),
    otherFastApp: () => customerStart(other.url, 1),
    otherNetworkApp: () => customerStart(other.url, 1, 100),
    otherFastMoves: () => moveAround(other.url, 1),
  })
}

const times = (most, aim) => ({
  text: `at most ${most} times${aim ? `, better ${aim}` : ''}`,
  holds: (value, other) => value <= most * other,
})
const below = most => ({ text: `less than ${most}`, holds: value => value < most })
const count = expected => ({ text: String(expected), holds: value => value === expected })

/**
 * The rows of the result table. Some compare `value` with `against`, for example the app's startup with that of a minimal app.
 */
const rows = [
  // The first three values are slightly too high, because the app also preloads the home screen's code.
  { name: 'Start until the first text, ms', value: 'app.text', against: 'minimal.text', target: times(2, 1.5) },
  { name: 'CPU time until then, ms', value: 'app.work', against: 'minimal.work', target: times(2, 1.5) },
  { name: 'JavaScript loaded until then, KiB', value: 'app.kib', against: 'minimal.kib', target: times(2.2, 1.5) },
  {
    name: "A customer's points on the loyalty home, ms",
    value: 'app.content',
    against: 'app.text',
    target: times(1.5),
  },
  // Also measured at full speed, because some optimisations only help a slow CPU.
  {
    name: 'At full speed: start until the first text, ms',
    value: 'fastApp.text',
    against: 'fastMinimal.text',
    target: times(2, 1.5),
  },
  { name: "At full speed: a customer's points, ms", value: 'fastApp.content', against: 'fastApp.text', target: times(1.5) },
  { name: 'The same with 100 ms of network for each request, ms', value: 'networkApp.content' },
  { name: 'At full speed: work of all threads until then, ms', value: 'fastApp.threads' },
  { name: 'At full speed: scripts run to change the tab, ms', value: 'fastMoves.tab', target: below(50) },
  { name: 'At full speed: scripts run to open a reward, ms', value: 'fastMoves.screen', target: below(50) },
  { name: 'Scripts run to change the tab, ms', value: 'moves.tab', target: below(100) },
  { name: 'Scripts run to open a reward, ms', value: 'moves.screen', target: below(100) },
  { name: '1,000 reward cards scroll: longest task, ms', value: 'cards.longest', target: below(50) },
  { name: '5,000 activities scroll: longest task, ms', value: 'activities.longest', target: below(50) },
  { name: '5,000 rewards scroll: longest task, ms', value: 'rewards.longest', target: below(50) },
  { name: 'The same on a page with other content, ms', value: 'rewardsOnPage.longest', target: below(50) },
  { name: '5,000 rewards of a configured list scroll, ms', value: 'configuredList.longest', target: below(50) },
  {
    name: 'First content of a configured screen with 30 components, against the loyalty home, ms',
    value: 'configuredHome.content',
    against: 'home.content',
    target: times(1.5),
  },
  { name: '1,000 rows of kit components drawn, ms', value: 'kitRows.draw', against: 'plainRows.draw', target: times(1.5, 1.2) },
  { name: 'The same rows drawn again, ms', value: 'kitRows.redraw', against: 'plainRows.redraw', target: times(1.5, 1.2) },
  { name: 'Theme ready to draw with, ms', value: 'theme.ready', target: below(50) },
  { name: 'Every entry of the theme worked out, ms', value: 'theme.time', target: below(50) },
  { name: '5,000 records read for the first time, ms', value: 'list.firstTime' },
  { name: 'Read after an unrelated change, ms', value: 'list.unrelatedTime' },
  { name: 'Records rebuilt after an unrelated change', value: 'list.unrelatedRebuilt', target: count(0) },
  { name: 'Read after a change to one record, ms', value: 'list.changedTime' },
  { name: 'Records rebuilt after a change to one', value: 'list.changedRebuilt', target: count(1) },
]

/**
 * The rows of the table that compares the app with another checkout. Both are measured in the same run, because the machine may
 * be slower in one run than in another.
 */
const comparisonRows = [
  ['Start until the first text, ms', 'App.text'],
  ['CPU time until then, ms', 'App.work'],
  ['JavaScript loaded until then, KiB', 'App.kib'],
  ["A customer's points on the loyalty home, ms", 'App.content'],
  ['Scripts run to change back to the home, ms', 'Moves.home'],
  ['Scripts run to open a reward, ms', 'Moves.screen'],
  ['At full speed: start until the first text, ms', 'FastApp.text'],
  ["At full speed: a customer's points, ms", 'FastApp.content'],
  ['The same with 100 ms of network for each request, ms', 'NetworkApp.content'],
  ['At full speed: work of all threads until then, ms', 'FastApp.threads'],
  ['At full speed: scripts run to change back to the home, ms', 'FastMoves.home'],
  ['At full speed: scripts run to open a reward, ms', 'FastMoves.screen'],
].map(([name, key]) => ({ name, value: key[0].toLowerCase() + key.slice(1), against: `other${key}` }))

const samples = []
for (let round = 0; round < rounds; round++) {
  const sample = {}
  for (const [name, measure] of Object.entries(measurements)) {
    for (const [key, value] of Object.entries(await measure())) sample[`${name}.${key}`] = value
  }
  samples.push(sample)
  console.log(`Round ${round + 1} of ${rounds}`)
}
await browser.close()
await stop()

const text = table(rows, samples) + (other ? comparisonTable(comparisonRows, samples, other.root) : '')
writeFileSync(join(root, 'bench/results.md'), text)
console.log(`\n${text}`)
