import type { Dispatch } from '@app/resources'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import type { EventAnswer, LocationIdentifier, Shop } from '../records'

export interface CongratsProps {
  /** The server's answer to the event. */
  responseJson?: EventAnswer
  locationIdentifier?: LocationIdentifier
  shop?: Shop | null
  /** Called when the customer has closed the congratulation and everything that follows it. */
  onCongratsDone?: () => void
  title?: string
  message?: string
}

/** Congratulates the customer. The delay, in milliseconds, lets something else close first. */
export const showCongratsModal =
  (props: CongratsProps, delay = 0) =>
  (dispatch: Dispatch): void => {
    const open = () => dispatch(openInGlobalModal('CongratsModal', { ...props }))
    if (delay) setTimeout(open, delay)
    else open()
  }

/** Joins the server's messages about an event, latest first, as paragraphs. */
export const getActionMessage = (actions: EventAnswer['actions'] = {}): string =>
  Object.values(actions ?? {})
    .flatMap(group => Object.values(group ?? {}))
    .map(item => item?.message)
    .filter(Boolean)
    .reverse()
    .join('\n\n')
