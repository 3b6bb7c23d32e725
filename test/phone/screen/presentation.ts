import type { Device, Family, Report } from '../types'
import { familiesAround, summaryOf } from './views'

/** How long a modal's closing animation takes in milliseconds, by `animationType`. */
const closingTimes: Record<string, number> = { none: 0, fade: 350, slide: 500 }

const isPresented = ({ view }: Family) => view.endsWith('ModalHostView')

interface Presented {
  /** The modal below this one, or undefined if this one is directly above the app. */
  below?: Family
  /** The time when the closing animation ends. Until then, the modal blocks others. */
  closedAt?: number
}

/** While a modal is open or closing, iPhones ignore other modals, except those inside it. */
export class Presentation {
  private readonly presented = new Map<Family, Presented>()
  private readonly ignored = new Set<Family>()

  constructor(
    private readonly device: Device,
    private readonly report: Report,
  ) {}

  /** Updates the open modals. Returns true if a new one can't open. */
  update(openModals: Family[]): boolean {
    const open = openModals.filter(isPresented)
    for (const [modal, state] of this.presented) {
      if (open.includes(modal)) continue
      state.closedAt ??= Date.now() + closingTimes[modal.shown!.props.animationType ?? 'none']
      if (state.closedAt <= Date.now()) this.presented.delete(modal)
    }
    for (const modal of this.ignored) if (!open.includes(modal)) this.ignored.delete(modal)
    const isNew = (modal: Family) => !this.presented.has(modal) && !this.ignored.has(modal)
    return open.filter(isNew).filter(modal => !this.present(modal)).length > 0
  }

  private present(modal: Family): boolean {
    const below = familiesAround(modal.shown!.parent).find(isPresented)
    const other = [...this.presented].find(([, state]) => state.below === below)
    const { sheet } = this.device
    const obstacle = other ? summaryOf(other[0].shown!) : sheet && sheet.closedAt > Date.now() && sheet.title
    if (!obstacle) {
      this.presented.set(modal, { below })
      return true
    }
    this.ignored.add(modal)
    modal.overlay.display = 'none'
    this.report('modal', `${summaryOf(modal.shown!)} doesn't open because of ${obstacle}`)
    return false
  }
}
