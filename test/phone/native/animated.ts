import type { Screen } from '../screen/screen'
import type { Emit, Guard } from './engine'

const later = setTimeout
const { clearTimeout: cancel } = globalThis

/** An animated value, or a value derived from others. `type` says how it is calculated. */
interface AnimatedNode {
  type?: string
  value?: number
  offset?: number
  input?: number | number[]
  parent?: number
  view?: number
  style?: Record<string, number>
  props?: Record<string, number>
  transforms?: { type: string; property: string; nodeTag: number; value: unknown }[]
  children: Set<number>
  [setting: string]: any
}

interface Interpolation {
  inputRange: number[]
  outputRange: (number | string)[]
  extrapolateLeft?: string
  extrapolateRight?: string
}

/** Interpolates between two numbers, or between two texts with numbers in them ("0deg"). */
function mix(from: number | string, to: number | string, part: number): number | string {
  if (typeof from === 'number') return from + (Number(to) - from) * part
  const ends = [...String(to).matchAll(/-?[\d.]+/g)].map(Number)
  let index = 0
  return from.replace(/-?[\d.]+/g, number => String(Number(number) + (ends[index++] - Number(number)) * part))
}

function interpolate(
  { inputRange: input, outputRange: output, extrapolateLeft, extrapolateRight }: Interpolation,
  value: number,
) {
  const found = input.findIndex((end, index) => index > 0 && value <= end)
  const at = found < 1 ? input.length - 1 : found
  let part = (value - input[at - 1]) / (input[at] - input[at - 1] || 1)
  if (part < 0 && extrapolateLeft !== 'extend') part = 0
  if (part > 1 && extrapolateRight !== 'extend') part = 1
  return mix(output[at - 1], output[at], part)
}

const calculations: Record<string, (numbers: number[], node: AnimatedNode) => number> = {
  addition: numbers => numbers.reduce((sum, one) => sum + one, 0),
  subtraction: ([first, ...others]) => others.reduce((rest, one) => rest - one, first),
  multiplication: numbers => numbers.reduce((product, one) => product * one, 1),
  division: ([first, ...others]) => others.reduce((rest, one) => rest / one, first),
  modulus: ([first], { modulus }) => first % modulus,
  diffclamp: ([first], { min, max }) => Math.min(max, Math.max(min, first)),
}

/** The number of arguments of each call. Keep the order, because React Native refers to a call by its position. */
const batched = Object.entries({
  createAnimatedNode: 2,
  updateAnimatedNodeConfig: 2,
  getValue: 1,
  startListeningToAnimatedNodeValue: 1,
  stopListeningToAnimatedNodeValue: 1,
  connectAnimatedNodes: 2,
  disconnectAnimatedNodes: 2,
  startAnimatingNode: 3,
  stopAnimation: 1,
  setAnimatedNodeValue: 2,
  setAnimatedNodeOffset: 2,
  flattenAnimatedNodeOffset: 1,
  extractAnimatedNodeOffset: 1,
  connectAnimatedNodeToView: 2,
  disconnectAnimatedNodeFromView: 2,
  restoreDefaultValues: 1,
  dropAnimatedNode: 1,
  addAnimatedEventToView: 3,
  removeAnimatedEventFromView: 3,
})

/** Simulates native animations. After its duration, an animation jumps to its end. */
export function makeAnimated({ screen, emit, guard }: { screen: Screen; emit: Emit; guard: Guard }) {
  const nodes = new Map<number, AnimatedNode>()
  const running = new Map<number, () => void>()
  const watched = new Set<number>()
  const of = (tag?: number): AnimatedNode => nodes.get(tag!) ?? { children: new Set() }

  function numberOf(tag: number): any {
    const node = of(tag)
    const calculate = calculations[node.type!]
    if (calculate) return calculate([node.input!].flat().map(numberOf), node)
    switch (node.type) {
      case 'value':
        return (node.value ?? 0) + (node.offset ?? 0)
      case 'interpolation':
        return interpolate(node as unknown as Interpolation, numberOf(node.parent!))
      case 'style':
        return Object.assign({}, ...Object.entries(node.style!).map(stylesOf))
      case 'transform':
        return node.transforms!.map(one => ({ [one.property]: one.type === 'animated' ? numberOf(one.nodeTag) : one.value }))
      case 'color':
        return `rgba(${['r', 'g', 'b', 'a'].map(part => numberOf(node[part])).join(',')})`
      default:
        return undefined
    }
  }
  const stylesOf = ([name, tag]: [string, number]) => {
    const { type } = of(tag)
    return type === 'style' ? numberOf(tag) : { [type === 'transform' ? 'transform' : name]: numberOf(tag) }
  }

  function update(tag: number, seen = new Set<number>()) {
    if (seen.has(tag)) return
    seen.add(tag)
    const node = of(tag)
    if (watched.has(tag)) emit('onAnimatedValueUpdate', { tag, value: numberOf(tag), offset: 0 })
    if (node.type === 'props' && node.view)
      screen.change(node.view, Object.assign({}, ...Object.entries(node.props!).map(stylesOf)))
    for (const child of node.children) update(child, seen)
  }

  function start(id: number, tag: number, config: any, done?: (result: object) => void) {
    const node = of(tag)
    if (config.iterations === -1) return // An animation that never ends, such as a loading spinner.
    const end = config.type === 'decay' ? (node.value ?? 0) + (config.velocity ?? 0) * 100 : config.toValue
    const finish = (finished: boolean) => {
      running.delete(id)
      if (finished) node.value = end
      update(tag)
      guard(() => done?.({ finished, value: node.value, offset: node.offset ?? 0 }), 'animation')
    }
    const timer = later(() => finish(true), config.type === 'frames' ? config.frames.length * 16.7 : 300)
    running.set(id, () => {
      cancel(timer)
      finish(false)
    })
  }

  const set = (tag: number, changes: Partial<AnimatedNode>) => {
    Object.assign(of(tag), changes)
    update(tag)
  }
  const calls = {
    createAnimatedNode: (tag: number, config: object) => void nodes.set(tag, { ...config, children: new Set() }),
    updateAnimatedNodeConfig: (tag: number, config: object) => void Object.assign(of(tag), config),
    connectAnimatedNodes(parent: number, child: number) {
      of(parent).children.add(child)
      if (of(child).type === 'interpolation') of(child).parent = parent
      update(parent)
    },
    disconnectAnimatedNodes: (parent: number, child: number) => void of(parent).children.delete(child),
    connectAnimatedNodeToView: (tag: number, view: number) => set(tag, { view }),
    connectAnimatedNodeToShadowNodeFamily() {},
    disconnectAnimatedNodeFromView: (tag: number) => void delete of(tag).view,
    restoreDefaultValues() {},
    startAnimatingNode: start,
    stopAnimation: (id: number) => running.get(id)?.(),
    setAnimatedNodeValue: (tag: number, value: number) => set(tag, { value }),
    setAnimatedNodeOffset: (tag: number, offset: number) => set(tag, { offset }),
    flattenAnimatedNodeOffset: (tag: number) => set(tag, { value: numberOf(tag), offset: 0 }),
    extractAnimatedNodeOffset: (tag: number) => set(tag, { value: 0, offset: numberOf(tag) }),
    getValue: (tag: number, done: (value: number) => void) => guard(() => done(numberOf(tag)), 'getValue'),
    startListeningToAnimatedNodeValue: (tag: number) => void watched.add(tag),
    stopListeningToAnimatedNodeValue: (tag: number) => void watched.delete(tag),
    dropAnimatedNode: (tag: number) => void nodes.delete(tag),
    addAnimatedEventToView() {},
    removeAnimatedEventFromView() {},
    startOperationBatch() {},
    finishOperationBatch() {},
  }
  return {
    ...calls,
    /** Runs several calls. For example, `[3, 12]` calls the third function in `batched` with the argument 12. */
    queueAndExecuteBatchedOperations(list: any[]) {
      for (let at = 0; at < list.length; ) {
        const [name, count] = batched[list[at] - 1]
        const values = list.slice(at + 1, at + 1 + count)
        at += 1 + count
        if (name === 'startAnimatingNode') {
          const [animationId, tag, config] = values
          start(animationId, tag, config, result => emit('onNativeAnimatedModuleAnimationFinished', { animationId, ...result }))
        } else if (name === 'getValue') {
          emit('onNativeAnimatedModuleGetValue', { tag: values[0], value: numberOf(values[0]) })
        } else (calls as Record<string, (...values: any[]) => void>)[name](...values)
      }
    },
  }
}
