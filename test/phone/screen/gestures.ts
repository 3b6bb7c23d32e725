import type { Props, ShadowNode } from '../types'
import { isModal } from './views'

interface Handler {
  name: string
  config: Props
  /** The tag of the element to which the handler is attached. */
  view?: number
}

/** The handlers for swipes and other gestures that the app has attached to its elements. */
export class Gestures {
  private readonly handlers = new Map<number, Handler>()

  constructor(private readonly check: (view: number) => void) {}

  /** The functions that the gesture library calls. */
  readonly module = {
    createGestureHandler: (name: string, tag: number, config: Props) => void this.handlers.set(tag, { name, config }),
    setGestureHandlerConfig: (tag: number, config: Props) => this.change(tag, { config }),
    updateGestureHandlerConfig: (tag: number, config: Props) =>
      this.change(tag, { config: { ...this.handlers.get(tag)?.config, ...config } }),
    attachGestureHandler: (tag: number, view: number) => {
      this.change(tag, { view })
      this.check(view)
    },
    dropGestureHandler: (tag: number) => void this.handlers.delete(tag),
    configureRelations() {},
    flushOperations() {},
  }

  private change(tag: number, changes: Partial<Handler>) {
    const handler = this.handlers.get(tag)
    if (handler) Object.assign(handler, changes)
  }

  /**
   * Returns the handler that reacts to a swipe to the right, if a finger touches the element at `x`. If there are several, the one
   * that needs the shortest movement wins, or else the innermost one: in nested stacks, that is the stack that can go back.
   */
  forSwipeRight(x: number, touched?: ShadowNode): number | undefined {
    const found: { tag: number; distance: number }[] = []
    for (let at = touched; at && !isModal(at.family.view); at = at.parent) {
      for (const [tag, { name, config, view }] of this.handlers) {
        const { enabled, activeOffsetXEnd: distance, hitSlop } = config
        const isReady = view === at.family.tag && name === 'PanGestureHandler' && enabled !== false
        if (isReady && distance !== undefined && x < rightEdge(at.box!.width, hitSlop)) found.push({ tag, distance })
      }
    }
    return found.sort((a, b) => a.distance - b.distance)[0]?.tag
  }
}

/** Returns the right edge of the area in which a gesture may start: [left, top, right, bottom, width, height]. */
const rightEdge = (width: number, [left, , right, , ownWidth]: (number | null)[] = []) =>
  ownWidth === null || ownWidth === undefined ? width + (right ?? 0) : ownWidth - (left ?? 0)
