import type { Device, Family, Report } from '../types'
import { familiesAround, summaryOf } from './views'

/** How long a window takes to go. */
const ways: Record<string, number> = { none: 0, fade: 350, slide: 500 }

const isPresented = ({ view }: Family) => view.endsWith('ModalHostView')

interface Presented {
  /** The window that it lies above; none is the app's own. */
  below?: Family
  /** It still goes, and is in the way until then. */
  goesUntil?: number
}

/**
 * An iPhone shows one window above another at a time. One that comes while there is another, or while that still goes, is refused,
 * and React Native does not ask again.
 */
export class Presentation {
  private readonly presented = new Map<Family, Presented>()
  private readonly refused = new Set<Family>()

  constructor(
    private readonly device: Device,
    private readonly report: Report,
  ) {}

  /** Notes which windows have come and gone. Gives whether one was refused: nothing of it is on the screen. */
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
    this.report('window', `${summaryOf(family.shown!)} does not show, because of ${obstacle}`)
    return false
  }
}
