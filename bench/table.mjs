import { execFileSync } from 'node:child_process'
import { cpus, type } from 'node:os'

function median(numbers) {
  const sorted = numbers.toSorted((a, b) => a - b)
  return sorted[Math.floor(sorted.length / 2)]
}

const format = number => (number < 10 ? String(Number(number.toFixed(1))) : Math.round(number).toLocaleString('en'))

function linesOf(rows, samples, verdict) {
  const medianOf = key => median(samples.map(sample => sample[key]))
  return rows
    .map(({ name, value, against, target }) => {
      const result = medianOf(value)
      const reference = against && medianOf(against)
      const figures = against ? [format(reference), (result / reference).toFixed(2)] : ['', '']
      return `| ${[name, format(result), ...figures, ...verdict(result, reference, target)].join(' | ')} |`
    })
    .join('\n')
}

const isReached = (result, reference, target) => [
  target ? `${target.text}: ${target.holds(result, reference) ? 'reached' : '**missed**'}` : '',
]

/** A table that compares this app with the one in another checkout. */
export const comparisonTable = (rows, samples, checkout) => `
## Compared with ${commitOf(checkout)}

| | this app | other version | ratio |
|---|---:|---:|---:|
${linesOf(rows, samples, () => [])}
`

const commitOf = checkout => execFileSync('git', ['log', '-1', '--format=%h (%cs)'], { cwd: checkout, encoding: 'utf8' }).trim()

/** Writes the medians of all rounds as a page. */
export const table = (rows, samples) => `# Benchmark

Written by \`npm run bench\` on ${new Date().toISOString().slice(0, 10)}: ${cpus().length} × ${cpus()[0].model}, ${type()}, Chromium at a quarter of the
processor's speed unless a row says otherwise, medians of ${samples.length} rounds. Starts are compared with \`bench/minimal\`, rows with plain React Native components, the loyalty home
with the first text of the same start.

| | this app | compared with | ratio | target |
|---|---:|---:|---:|---|
${linesOf(rows, samples, isReached)}
`
