import type { State } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { getModalQueue, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { t } from '../texts'

/** The account and points at the last confirmed warning. If either has changed, the warning appears again. */
let confirmedLoss = ''
const collectedBy = (state: State) => JSON.stringify([String(getUser(state)?.id), getCustomerRelationship(state)?.points])

/**
 * Customers who have collected points, maybe without registering, lose access to them if they sign in to another account. Warns
 * them, and returns whether they want to sign in anyway.
 */
export async function confirmAccountChange(): Promise<boolean> {
  const collected = collectedBy(getStore().getState())
  const isConfirmed = confirmedLoss === collected || (await ask())
  if (isConfirmed) confirmedLoss = collected
  return isConfirmed
}

function ask(): Promise<boolean> {
  const { dispatch, getState, subscribe } = getStore()
  const text = (name: 'title' | 'message' | 'confirmButtonText' | 'cancelButtonText') =>
    t(`deviceLogin.loginConfirmationModal.${name}`)
  return new Promise(resolve => {
    const dialog = {
      title: text('title'),
      message: text('message'),
      buttons: [
        { type: 'primary', label: text('confirmButtonText'), onPress: () => resolve(true) },
        { type: 'link', label: text('cancelButtonText'), onPress: () => resolve(false) },
      ],
    }
    dispatch(openInGlobalModal('GlobalModalView', dialog))
    // Closing the dialog with the back button counts as "no".
    const stop = subscribe(() => {
      if (getModalQueue(getState()).queue.some(({ componentProps }) => componentProps === dialog)) return
      stop()
      resolve(false)
    })
  })
}
