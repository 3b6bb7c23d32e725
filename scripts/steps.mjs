import { spawn } from 'node:child_process'
import { existsSync, mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, relative } from 'node:path'
import { root } from './install.mjs'
import { serveFolder } from './static-server.mjs'

/** Runs a program from `node_modules`, always with the sample client. Returns the output, or prints it if `show` is set. */
export function run(program, args, { env = {}, show = false, folder = root } = {}) {
  return new Promise(resolve => {
    const child = spawn(process.execPath, [join(folder, 'node_modules', program), ...args], {
      cwd: folder,
      env: { ...process.env, CLIENT: 'dorva', ...env },
      stdio: show ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    child.stdout?.on('data', data => (output += data))
    child.stderr?.on('data', data => (output += data))
    child.on('close', code => resolve({ ok: code === 0, output }))
  })
}

/** Runs a step and prints how many of its checks passed and failed. `retried` lists checks that only passed on a retry. */
async function step(name, work) {
  const start = Date.now()
  const { passed, failed, output, retried } = await work()
  const seconds = ((Date.now() - start) / 1000).toFixed(1)
  if (failed && output) console.log(output)
  console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`)
  return { passed, failed, retried, failedSteps: failed ? [name] : [] }
}

/** Prints the notes in a program's output. If a step passes, nothing else of its output is shown. */
function printNotes(output) {
  for (const note of output.match(/^Note: .*/gm) ?? []) console.log(note)
}

const one = ({ ok, output }) => ({ passed: ok ? 1 : 0, failed: ok ? 0 : 1, output })

const types = (name, project) => () => step(name, async () => one(await run('typescript/bin/tsc', ['--noEmit', '-p', project])))

/** `options` are passed to Jest. */
export const checkSteps = (options = []) => [
  types('Types, browser', 'tsconfig.json'),
  types('Types, phones', 'tsconfig.native.json'),
  () =>
    step('Lint and format', async () => {
      const { ok, output } = await run('@biomejs/biome/bin/biome', ['check', '--max-diagnostics=40'])
      return one({ ok, output: `${output}\nThis fixes most of it: npx biome check --write` })
    }),
  () =>
    step('Unit and component tests', async () => {
      const file = join(mkdtempSync(join(tmpdir(), 'unit-')), 'result.json')
      const { ok, output } = await run('jest/bin/jest.js', ['--silent', '--json', `--outputFile=${file}`, ...options])
      printNotes(output)
      return counted(ok, output, () => {
        const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites, testResults } = JSON.parse(readFileSync(file, 'utf8'))
        const failures = testResults.filter(({ status }) => status === 'failed')
        return {
          passed: numPassedTests,
          failed: numFailedTests + numRuntimeErrorTestSuites,
          output: failures.map(({ name, message }) => `${relative(root, name)}\n\n${message}`).join('\n'),
        }
      })
    }),
]

// React Native has no bytecode compiler for Linux on ARM.
const bytecode = process.platform === 'linux' && process.arch !== 'x64' ? ['--no-bytecode'] : []

export const bundle = (platform, folder, env = {}) =>
  run('expo/bin/cli', ['export', '--platform', platform, '--output-dir', folder, ...bytecode], {
    env: { CI: '1', EXPO_OFFLINE: '1', ...env },
  })

export const bundleStep = (name, platform) => () => step(name, async () => one(await bundle(platform, `dist/test/${platform}`)))

export const nativeProjectsStep = () =>
  step('Native projects', async () => one(await run('tsx/dist/cli.mjs', ['test/native/projects.ts'])))

/** Runs the release bundle on a fake phone. Fails if the app crashes or a screen is broken. */
export const phoneStep = (name, platform) => () =>
  step(name, async () => {
    const result = await run('tsx/dist/cli.mjs', ['test/phone/command.ts', platform, '--all'])
    if (result.ok) printNotes(result.output)
    return one(result)
  })

/** Runs the browser tests. `places` and Playwright's `options` select some of them. Only a full run retries failed tests. */
export const journeyStep =
  (places = [], options = []) =>
  () =>
    step('Browser journeys', async () => {
      const folder = join(root, 'dist/journeys')
      // Expo only creates `_expo` once the app is bundled. Without it, every test would open an empty page and time out.
      if (!existsSync(join(folder, '_expo'))) return { passed: 0, failed: 1, output: 'There is no bundle to test.' }
      const file = join(mkdtempSync(join(tmpdir(), 'journeys-')), 'result.json')
      const server = await serveFolder(folder)
      const env = { PLAYWRIGHT_JSON_OUTPUT_NAME: file, JOURNEYS_URL: `http://localhost:${server.address().port}` }
      const args = ['test', '--config', 'e2e/playwright.config.ts', '--reporter=line,json', ...places, ...options]
      if (!places.length && !options.length) args.push('--retries', '2', '--max-failures', '20')
      const { ok, output } = await run('@playwright/test/cli.js', args, { env, show: !process.env.CI })
      server.close()
      return counted(ok, output, () => {
        const { stats, suites } = JSON.parse(readFileSync(file, 'utf8'))
        return { passed: stats.expected + stats.flaky, failed: stats.unexpected, retried: flakyJourneys(suites) }
      })
    })

/** Lists browser tests that only passed on a retry. Files contain groups of tests, which may contain further groups. */
const flakyJourneys = suites =>
  suites.flatMap(({ specs = [], suites: groups = [] }) => [
    ...specs
      .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
      .map(({ file, line, title }) => `e2e/${file}:${line} ${title}`),
    ...flakyJourneys(groups),
  ])

/** Reads a test runner's results. If the runner crashed, that counts as one failed test. */
function counted(ok, output, read) {
  let result = { passed: 0, failed: 0 }
  try {
    result = read()
  } catch {}
  return { output, ...result, failed: ok ? result.failed : Math.max(1, result.failed) }
}

const sum = results => ({
  passed: results.reduce((total, { passed }) => total + passed, 0),
  failed: results.reduce((total, { failed }) => total + failed, 0),
  retried: results.flatMap(({ retried = [] }) => retried),
  failedSteps: results.flatMap(({ failedSteps = [] }) => failedSteps),
})

/** Combines steps into one that runs them all at the same time. Each step alone would leave most of the CPU idle. */
export const sideBySide = steps => async () => sum(await Promise.all(steps.map(next => next())))

/** Runs the steps one after the other, prints a summary, and ends the program. */
export async function runAll(steps) {
  const results = []
  for (const next of steps) results.push(await next())
  const { passed, failed, retried, failedSteps } = sum(results)
  if (retried.length) console.log(`\nPassed only on a retry:\n  ${retried.join('\n  ')}`)
  console.log(`\n${passed} passed, ${failed} failed${failedSteps.length ? `: ${failedSteps.join(', ')}` : ''}`)
  process.exit(failed ? 1 : 0)
}
