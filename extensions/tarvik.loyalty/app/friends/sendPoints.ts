import { showAlert } from '@app/device/alert'
import type { State } from '@app/resources'
import { getSendPointsSettings } from '../state/selectors'
import { t } from '../texts'

interface Limits {
  minPointsToSend: number
  /** The number of points that customers must keep. */
  minPointsLeft: number
}

export function getLimits(state: State): Limits {
  const { minimum_amount: minPointsToSend = 1, minimum_points_left: minPointsLeft = 1 } = getSendPointsSettings(state)
  // Customers have to send at least 1 point, even if the settings contain a lower minimum.
  return { minPointsToSend: Math.max(1, minPointsToSend), minPointsLeft }
}

/** The server's error codes for an amount that can't be sent. */
export const SendPointsErrorCodes = {
  BELOW_MINIMUM_REQUIRED: 'BELOW_MINIMUM_REQUIRED',
  NOT_ENOUGH_REMAINING_POINTS: 'NOT_ENOUGH_REMAINING_POINTS',
  NOT_ENOUGH_POINTS: 'NOT_ENOUGH_POINTS',
  UNKNOWN_TRANSFER_TYPE: 'UNKNOWN_TRANSFER_TYPE',
  NO_POINTS_SPECIFIED: 'NO_POINTS_SPECIFIED',
} as const
export type SendPointsError = keyof typeof SendPointsErrorCodes

export const isSendPointsError = (code: unknown): code is SendPointsError => Object.hasOwn(SendPointsErrorCodes, String(code))

/** Returns the reason why an amount can't be sent, or undefined if it can. */
export function checkAmount(amount: number, balance: number, limits: Limits): SendPointsError | undefined {
  if (amount > balance) return 'NOT_ENOUGH_POINTS'
  if (balance - amount < limits.minPointsLeft) return 'NOT_ENOUGH_REMAINING_POINTS'
  return amount < limits.minPointsToSend ? 'BELOW_MINIMUM_REQUIRED' : undefined
}

export function getErrorText(code: string | undefined, { minPointsToSend, minPointsLeft }: Limits): string {
  switch (code) {
    case 'BELOW_MINIMUM_REQUIRED':
      return t('sendPointsScreen.error.BELOW_MINIMUM_REQUIRED', { minPointsToSend, count: minPointsToSend })
    case 'NOT_ENOUGH_REMAINING_POINTS':
      return t('sendPointsScreen.error.NOT_ENOUGH_REMAINING_POINTS', { minPointsLeft, count: minPointsLeft })
    case 'NOT_ENOUGH_POINTS':
      return t('sendPointsScreen.error.NOT_ENOUGH_POINTS')
    default:
      return t('sendPointsScreen.error.message')
  }
}

export const alertSendPointsError = (text: string) => showAlert(t('sendPointsScreen.error.title'), text)
