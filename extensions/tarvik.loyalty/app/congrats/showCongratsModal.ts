import type { Dispatch } from '@app/resources'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import type { EventAnswer, LocationIdentifier, Shop } from '../records'

export interface CongratsProps {
  /** The server's response to the event, such as a scanned coupon. */
  responseJson?: EventAnswer
  locationIdentifier?: LocationIdentifier
  shop?: Shop | null
  /** Called when the customer has closed this dialog, and the rating or Facebook dialog if one follows. */
  onCongratsDone?: () => void
  title?: string
  message?: string
}

/** Shows the dialog that congratulates the customer. A `delay`, in ms, gives another dialog time to close first. */
export const showCongratsModal =
  (props: CongratsProps, delay = 0) =>
  (dispatch: Dispatch): void => {
    const open = () => dispatch(openInGlobalModal('CongratsModal', { ...props }))
    if (delay) setTimeout(open, delay)
    else open()
  }

/** Joins the messages in the server's response to one text, latest first. Each message is a paragraph. */
export const getActionMessage = (actions: EventAnswer['actions'] = {}): string =>
  Object.values(actions ?? {})
    .flatMap(group => Object.values(group ?? {}))
    .map(item => item?.message)
    .filter(Boolean)
    .reverse()
    .join('\n\n')
