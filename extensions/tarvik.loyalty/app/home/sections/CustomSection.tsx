/*
 * Renders the registered component, if there is one, and hands it just two functions of home, not
 * the whole object.
 */
import { getLoyaltyComponent } from '../../profile/customSlot'
import type { SectionProps } from '../types'

/** What a build has put here itself. */
export function CustomSection({ home: { openCongratsModal, refreshLoyaltyContent } }: SectionProps) {
  const Own = getLoyaltyComponent()
  return Own && <Own openCongratsModal={openCongratsModal} refreshLoyaltyContent={refreshLoyaltyContent} />
}
