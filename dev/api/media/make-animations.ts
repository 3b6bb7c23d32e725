/** Creates the sample client's two animations: `npx tsx dev/api/media/make-animations.ts`. */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'

type Numbers = number[]

const rgb = (hex: string): Numbers => [1, 3, 5].map(i => Number.parseInt(hex.slice(i, i + 2), 16) / 255).concat(1)
const still = (k: unknown) => ({ a: 0, k })
const ease = { i: { x: [0.3], y: [1] }, o: { x: [0.5], y: [0] } }

/** Animates a value between the given frames. */
const moving = (...steps: [frame: number, value: Numbers][]) => ({
  a: 1,
  k: steps.map(([t, s], i) => (i < steps.length - 1 ? { t, s, ...ease } : { t, s })),
})

interface Place {
  position: unknown
  scale?: unknown
  rotation?: unknown
  opacity?: unknown
}

const layer = (index: number, name: string, frames: number, shapes: object[], place: Place) => ({
  ddd: 0,
  ind: index,
  ty: 4,
  nm: name,
  sr: 1,
  ks: {
    o: place.opacity ?? still(100),
    r: place.rotation ?? still(0),
    p: place.position,
    a: still([0, 0, 0]),
    s: place.scale ?? still([100, 100, 100]),
  },
  ao: 0,
  shapes,
  ip: 0,
  op: frames + 1,
  st: 0,
  bm: 0,
})

const painted = (shape: object, paint: object) => [{ ty: 'gr', it: [shape, paint, groupPlace], nm: 'shape' }]
const filled = (shape: object, colour: string) => painted(shape, { ty: 'fl', c: still(rgb(colour)), o: still(100), r: 1 })
const outlined = (shape: object, colour: string) =>
  painted(shape, { ty: 'st', c: still(rgb(colour)), o: still(100), w: still(8), lc: 2, lj: 2 })
const groupPlace = { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) }

const star = (radius: number) => ({
  ty: 'sr',
  sy: 1,
  d: 1,
  pt: still(5),
  p: still([0, 0]),
  r: still(0),
  or: still(radius),
  ir: still(radius * 0.48),
  os: still(12),
  is: still(12),
})
const dot = (size: number) => ({ ty: 'el', d: 1, p: still([0, 0]), s: still([size, size]) })
const strip = (size: number) => ({ ty: 'rc', d: 1, p: still([0, 0]), s: still([size, size * 0.45]), r: still(3) })

const write = (name: string, width: number, height: number, frames: number, layers: object[]) =>
  writeFileSync(
    join(__dirname, name),
    `${JSON.stringify({ v: '5.7.0', fr: 30, ip: 0, op: frames, w: width, h: height, nm: name, ddd: 0, assets: [], layers })}\n`,
  )

/**
 * Five stars that fill one by one: at progress 0.4, two are full. Empty stars are outlines, so that they look empty on light
 * and dark backgrounds.
 */
function rating() {
  const frames = 100
  const middles = [0, 1, 2, 3, 4].map(i => [120 + i * 240, 112, 0])
  const full = middles.map((position, i) =>
    layer(i + 1, `full ${i + 1}`, frames, filled(star(92), '#E3BE5C'), {
      position: still(position),
      scale: moving([i * 20, [0, 0, 100]], [i * 20 + 14, [112, 112, 100]], [i * 20 + 20, [100, 100, 100]]),
    }),
  )
  const empty = middles.map((position, i) =>
    layer(i + 6, `empty ${i + 1}`, frames, outlined(star(88), '#8D8268'), { position: still(position) }),
  )
  write('rating.json', 1200, 220, frames, [...full, ...empty])
}

const confetti = ['#C8634A', '#8CAC56', '#E3BE5C', '#3F6F70', '#EEAC96']

/** A star that jumps up among confetti. */
function congratulation() {
  const frames = 75
  const pieces = Array.from({ length: 36 }, (_, i) => {
    const angle = (i * 137.5 * Math.PI) / 180
    const reach = 120 + ((i * 53) % 120)
    const [x, y] = [250 + Math.cos(angle) * reach, 230 + Math.sin(angle) * reach]
    const size = 12 + (i % 4) * 4
    return layer(i + 2, `confetti ${i + 1}`, frames, filled([strip(size * 1.6), dot(size), star(size)][i % 3], confetti[i % 5]), {
      position: moving([8, [250, 250, 0]], [34, [x, y, 0]], [frames, [x + ((i % 5) - 2) * 12, y + 110, 0]]),
      rotation: moving([8, [0]], [frames, [(i % 2 ? 1 : -1) * (180 + i * 12)]]),
      opacity: moving([7, [0]], [10, [100]], [52, [100]], [frames, [0]]),
    })
  })
  const big = layer(1, 'star', frames, filled(star(112), '#E3BE5C'), {
    position: still([250, 250, 0]),
    scale: moving([0, [0, 0, 100]], [12, [118, 118, 100]], [19, [94, 94, 100]], [25, [100, 100, 100]]),
    rotation: moving([0, [-50]], [18, [6]], [26, [0]]),
  })
  write('congrats.json', 500, 500, frames, [big, ...pieces])
}

rating()
congratulation()
