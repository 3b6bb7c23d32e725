import type { Dispatch } from '@app/resources'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import type { EventAnswer, LocationIdentifier, Shop } from '../records'

export interface CongratsProps {
  /** The server's answer to the event. */
  responseJson?: EventAnswer
  locationIdentifier?: LocationIdentifier
  shop?: Shop | null
  /** Called when the customer has seen everything that follows. */
  onCongratsDone?: () => void
  title?: string
  message?: string
}

/** Congratulates the customer, after a delay in milliseconds where something else must go first. */
export const showCongratsModal =
  (props: CongratsProps, delay = 0) =>
  (dispatch: Dispatch): void => {
    const open = () => dispatch(openInGlobalModal('CongratsModal', { ...props }))
    if (delay) setTimeout(open, delay)
    else open()
  }

/** What the server wants to say after an event: the last message first, each a paragraph. */
export const getActionMessage = (actions: EventAnswer['actions'] = {}): string =>
  Object.values(actions ?? {})
    .flatMap(group => Object.values(group ?? {}))
    .map(item => item?.message)
    .filter(Boolean)
    .reverse()
    .join('\n\n')
