import { cpus, type } from 'node:os'

function median(numbers) {
  const sorted = numbers.toSorted((a, b) => a - b)
  return sorted[Math.floor(sorted.length / 2)]
}

const shown = number => (number < 10 ? String(Number(number.toFixed(1))) : Math.round(number).toLocaleString('en'))

/** The medians of all rounds as a page. */
export function table(rows, samples) {
  const medianOf = key => median(samples.map(sample => sample[key]))
  const lines = rows.map(({ name, value, against, target }) => {
    const own = medianOf(value)
    const other = against && medianOf(against)
    const verdict = target ? `${target.text}: ${target.holds(own, other) ? 'reached' : '**missed**'}` : ''
    return `| ${name} | ${shown(own)} | ${against ? shown(other) : ''} | ${against ? (own / other).toFixed(2) : ''} | ${verdict} |`
  })
  return `# Benchmark

Written by \`npm run bench\` on ${new Date().toISOString().slice(0, 10)}: ${cpus().length} × ${cpus()[0].model}, ${type()}, Chromium at a quarter of the
processor's speed unless a row says otherwise, medians of ${samples.length} rounds. Starts are compared with \`bench/minimal\`, rows with plain React Native components, the loyalty home
with the first text of the same start.

| | this app | compared with | ratio | target |
|---|---:|---:|---:|---|
${lines.join('\n')}
`
}
