/** Draws map tiles of an invented town that covers the whole world, with streets, parks and a river. */

/** Number of map blocks around the equator. Each one is about 600 m wide. */
const BLOCKS = 2 ** 16
const TILE = 256

const colours = { ground: '#f2efe6', park: '#cfe3bd', water: '#a9cfe0', edge: '#ddd6c6', street: '#ffffff', main: '#fbe3a1' }

/** Returns a pseudo-random number that is always the same for the same place. */
const chance = (a: number, b = 0) => {
  const value = Math.sin(a * 127.1 + b * 311.7) * 43758.5453
  return value - Math.floor(value)
}

/** Offset of a street from its straight line, to make the town look natural. */
const bend = (street: number, along: number) => 0.3 * chance(street) + 0.18 * Math.sin(along * 0.9 + street * 1.7)

type Toward = (across: number, along: number) => [x: number, y: number]

export function drawTile(zoom: number, column: number, row: number): string {
  const span = BLOCKS / 2 ** zoom
  const [left, top] = [column * span, row * span]
  const scale = TILE / span
  const at = (u: number, v: number) => `${((u - left) * scale).toFixed(1)},${((v - top) * scale).toFixed(1)}`

  function line(across: (along: number) => number, from: number, toward: Toward): string {
    const points = Array.from({ length: 13 }, (_, i) => from - span * 0.1 + (i * span * 1.2) / 12)
    return points.map(along => at(...toward(across(along), along))).join(' ')
  }
  function streets(step: number, start: number, from: number, toward: Toward): string[] {
    const first = Math.floor(start / step) - 1
    const count = Math.ceil(span / step) + 3
    return Array.from({ length: count }, (_, i) => (first + i) * step).map(street =>
      line(along => street + bend(street, along) * Math.min(step, 1), from, toward),
    )
  }
  const grid = (step: number) => [...streets(step, left, top, (u, v) => [u, v]), ...streets(step, top, left, (v, u) => [u, v])]
  const drawn = (lines: string[], colour: string, width: number) =>
    lines.map(points => `<polyline points="${points}" stroke="${colour}" stroke-width="${width.toFixed(1)}"/>`).join('')

  const parks: string[] = []
  for (let u = Math.floor(left) - 1; span <= 64 && u <= left + span; u++) {
    for (let v = Math.floor(top) - 1; v <= top + span; v++) {
      if (chance(u, v) < 0.09) {
        const size = ((0.5 + chance(v, u)) * scale).toFixed(1)
        const [x, y] = at(u + 0.3, v + 0.3).split(',')
        parks.push(`<rect x="${x}" y="${y}" width="${size}" height="${size}" rx="${scale / 6}" fill="${colours.park}"/>`)
      }
    }
  }
  const river = line(
    v => Math.round(left / 40) * 40 + 9 + 2.5 * Math.sin(v / 5),
    top,
    (u, v) => [u, v],
  )
  const wide = Math.min(22, Math.max(1.5, scale / 14))
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" fill="none" stroke-linecap="round">
<rect width="${TILE}" height="${TILE}" fill="${colours.ground}"/>${parks.join('')}
${drawn([river], colours.water, Math.max(3, scale * 0.7))}
${zoom >= 15 ? drawn(grid(0.25), colours.edge, wide * 0.6 + 2) + drawn(grid(0.25), colours.street, wide * 0.6) : ''}
${zoom >= 13 ? drawn(grid(1), colours.edge, wide + 2) + drawn(grid(1), colours.street, wide) : ''}
${drawn(grid(4 * 2 ** Math.max(0, 11 - zoom)), colours.main, wide * 1.4)}</svg>`
}
