import type { Device, Family, Report } from '../types'
import { familiesAround, summaryOf } from './views'

/** Duration of the closing animation in milliseconds, by type. */
const ways: Record<string, number> = { none: 0, fade: 350, slide: 500 }

const isPresented = ({ view }: Family) => view.endsWith('ModalHostView')

interface Presented {
  /** The window below this one. Undefined stands for the app's main window. */
  below?: Family
  /** The time when the closing animation ends. Until then, the window blocks other windows. */
  goesUntil?: number
}

/**
 * iPhones can only open one window on top of another. They ignore a second one, even while the first one is still closing, and
 * React Native doesn't retry.
 */
export class Presentation {
  private readonly presented = new Map<Family, Presented>()
  private readonly refused = new Set<Family>()

  constructor(
    private readonly device: Device,
    private readonly report: Report,
  ) {}

  /**
   * Updates the list of open windows. Returns whether the phone has ignored a new window, whose content must then not be shown.
   */
  update(open: Family[]): boolean {
    const wanted = open.filter(isPresented)
    for (const [family, one] of this.presented) {
      if (wanted.includes(family)) continue
      one.goesUntil ??= Date.now() + ways[family.shown!.props.animationType ?? 'none']
      if (one.goesUntil <= Date.now()) this.presented.delete(family)
    }
    for (const family of this.refused) if (!wanted.includes(family)) this.refused.delete(family)
    const isNew = (family: Family) => !this.presented.has(family) && !this.refused.has(family)
    return wanted.filter(isNew).filter(family => !this.present(family)).length > 0
  }

  private present(family: Family): boolean {
    const below = familiesAround(family.shown!.parent).find(isPresented)
    const other = [...this.presented].find(([, one]) => one.below === below)
    const { sheet } = this.device
    const obstacle = other ? summaryOf(other[0].shown!) : sheet && sheet.goneAt > Date.now() && sheet.title
    if (!obstacle) {
      this.presented.set(family, { below })
      return true
    }
    this.refused.add(family)
    family.overlay.display = 'none'
    this.report('window', `${summaryOf(family.shown!)} doesn't open because of ${obstacle}`)
    return false
  }
}
