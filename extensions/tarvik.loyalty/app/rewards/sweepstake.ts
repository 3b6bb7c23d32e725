import dayjs from 'dayjs'
import { decodeHtmlEntities } from 'tarvik.vrelmont/app/texts/decodeHtmlEntities'
import type { Bounty } from '../records'
import { t } from '../texts'

const MAX_LENGTH = 70
const heading = /<h.>.*?<\/h.>/

/** The first heading, if it comes early, else the beginning of the text; without HTML. */
export function getShortDescription({ description }: Bounty): string {
  if (!description) return ''
  const found = heading.exec(description)
  const chosen = found && found.index < MAX_LENGTH ? found[0] : description
  const text = decodeHtmlEntities(chosen.replace(/<[^>]*>/g, ''))
  return text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH)} ...` : text
}

const isLater = (date?: string | null) => Boolean(date) && dayjs(date).isValid() && dayjs(date).isAfter(dayjs())

export function getStateText({ is_expired, valid_from, is_participating, can_participate }: Bounty): string {
  if (is_expired) return t(isLater(valid_from) ? 'sweepstakeComponent.startSoon' : 'sweepstakeComponent.expiredButtonText')
  if (is_participating) return t('sweepstakeComponent.alreadyParticpatingButtonText')
  return t(can_participate ? 'sweepstakeComponent.participateButtonText' : 'sweepstakeComponent.cannotParticipateButtonText')
}
