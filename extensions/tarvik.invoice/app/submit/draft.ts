import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'

interface Draft {
  /** A text, so that the field can be empty. */
  productCount: string
  userMessage: string
}

const empty: Draft = { productCount: '1', userMessage: '' }
let kept: { customer?: unknown; draft: Draft } = { draft: empty }

/** What the customer says about his receipt. A step back to the camera loses nothing of it; sending it does. */
export function useDraft() {
  const customer = useSelector(getUser)?.id
  const [draft, setDraft] = useState(() => (kept.customer === customer ? kept.draft : empty))
  const keep = (next: Draft) => {
    kept = { customer, draft: next }
  }
  function change(part: Partial<Draft>) {
    const next = { ...draft, ...part }
    keep(next)
    setDraft(next)
  }
  return { ...draft, change, forget: () => keep(empty) }
}

/** The count after something was typed: digits at the start count, what begins otherwise changes nothing. */
export function typedCount(text: string, current: string): string {
  if (text === '') return ''
  const count = Number.parseInt(text, 10)
  return count >= 0 ? String(count) : current
}

/** The count after a press on "+" or "−". An emptied field stays empty. */
export const steppedCount = (current: string, step: number): string =>
  typedCount(String(Number.parseInt(current, 10) + step), current)
