import type { AnyRecord } from '@app/resources'
import { processColor } from 'react-native'

/** Returns a copy of the animation in other colours. The keys of `colours` are paths in the animation, such as "layers.0.c.k". */
export function colorizeLottie<Animation extends object>(animation: Animation, colours: Record<string, unknown>): Animation {
  const copy = JSON.parse(JSON.stringify(animation))
  for (const [path, colour] of Object.entries(colours)) {
    const argb = typeof colour === 'string' && colour ? processColor(colour) : undefined
    if (typeof argb !== 'number') continue
    const parts = path.split('.')
    const steps = [16, 8, 0]
    steps.forEach((shift, index) => {
      // Only writes red, green and blue. The fourth value is the opacity.
      setAt(copy, [...parts, String(index)], Math.floor((((argb >>> shift) & 255) / 255) * 100) / 100)
    })
  }
  return copy
}

function setAt(target: AnyRecord, path: string[], value: unknown) {
  const last = path.at(-1)!
  const holder = path.slice(0, -1).reduce((record, name, index) => {
    if (!Object.hasOwn(record, name) || typeof record[name] !== 'object' || record[name] === null) {
      record[name] = /^\d+$/.test(path[index + 1]!) ? [] : {}
    }
    return record[name]
  }, target)
  holder[last] = value
}
