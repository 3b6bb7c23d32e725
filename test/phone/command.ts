// npm run phone -- ios|android [SHORTCUT, SCREEN or LINK] [ACTION …]: see README.md.
import { availableParallelism } from 'node:os'
import { parseArgs } from 'node:util'
import { clientName } from '../../app/build/client'
import { makeBundle } from './bundle'
import { journeys } from './journeys'
import type { Start } from './native/engine'
import { type PhoneOptions, runPhone, tabsOfClient } from './runPhone'

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    dark: { type: 'boolean' },
    locale: { type: 'string' },
    document: { type: 'string' },
    customer: { type: 'string' },
    visitor: { type: 'boolean' },
    accounts: { type: 'boolean' },
    all: { type: 'boolean' },
    classic: { type: 'boolean' },
    settings: { type: 'string' },
    letters: { type: 'string' },
    journey: { type: 'string' },
    small: { type: 'boolean' },
  },
})

/**
 * KiB of code that run before the sample client's first text appears. Only raise these limits if startup really needs more code.
 */
const startupLimits = { ios: 4050, android: 4100 }

/** Prints how much code ran until the first text appeared. If the app started several times, this is the largest amount. */
function printStart(starts: Start[], limit?: number) {
  const { modules, kib } = starts.reduce((most, one) => (one.kib > most.kib ? one : most), { modules: 0, kib: 0 })
  console.log(`\n${modules} modules ran before the first text, ${kib} KiB`)
  if (!limit || kib <= limit * 1.1) return
  const growth = Math.round((kib / limit - 1) * 100)
  console.log(`Note: startup code has grown by ${growth} %. test/phone/command.ts allows ${limit} KiB.`)
}

type Run = [journey: string, options?: PhoneOptions]

/** The smallest phone, with letters twice as large. */
const tight = { small: true, letters: 2 }

/** The tests in `npm test`. */
const allRuns: Run[] = [
  ['firstWeek'],
  ['firstWeek', tight],
  ['screen', { ...tight, target: 'Gewinnspiele' }],
  ['screen', { ...tight, target: 'Filialen mit Symbolen' }],
  ['showcase'],
  ['classic'],
  ['drawer'],
  ['webPages'],
]

const phonesAtOnce = Math.min(3, Math.ceil(availableParallelism() / 2))

async function main() {
  const [platform, target, ...actions] = positionals
  const { all, visitor, settings, letters, journey: chosen, ...others } = values
  if (chosen && !journeys[chosen]) throw new Error(`There is no journey "${chosen}", only ${Object.keys(journeys).join(', ')}.`)
  const options = {
    ...others,
    ...(settings && { settings: JSON.parse(settings) }),
    ...(letters && { letters: Number(letters) }),
  }
  const mainJourney = clientName === 'dorva' ? 'firstWeek' : 'tabs'
  const runs: Run[] = all ? allRuns : [[chosen ?? (target ? 'screen' : mainJourney)]]
  if (options.customer && runs[0]![0] === 'firstWeek')
    throw new Error('The first week needs a new customer. Also name a screen: npm run phone -- ios Verlauf --customer jonas')
  const phone = platform as keyof typeof startupLimits
  const build = makeBundle(phone)
  let count = 0
  async function follow([journey, ownOptions]: Run) {
    const { folder, faults, starts } = await runPhone(build, journey, {
      ...options,
      ...ownOptions,
      ...(target ? { target, actions } : journey === 'tabs' && { actions: tabsOfClient() }),
      ...(visitor && { customer: undefined }),
      isWatched: !all,
    })
    count += faults.length
    printStart(starts, journey === 'firstWeek' ? startupLimits[phone] : undefined)
    if (faults.length) console.log(`\n${journey}:\n  ${faults.join('\n  ')}`)
    console.log(
      `\n${faults.length ? `${faults.length} faults` : 'No faults'}. ${faults.length || !all ? 'Log and pictures' : 'Log'}: ${folder}\n`,
    )
  }
  const followNext = async () => {
    for (let run = runs.shift(); run; run = runs.shift()) await follow(run)
  }
  await Promise.all(Array.from({ length: all ? phonesAtOnce : 1 }, followNext))
  process.exit(count ? 1 : 0)
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
