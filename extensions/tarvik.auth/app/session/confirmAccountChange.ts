import type { State } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { getModalQueue, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { t } from '../texts'

/** The points that the customer has already agreed to lose. They are asked again only if their points have changed since. */
let agreedTo = ''
const collectedBy = (state: State) => JSON.stringify([getUser(state)?.id, getCustomerRelationship(state)?.points])

/**
 * Warns customers who use the app without an account: they lose what they have collected when they sign in to an existing one.
 * Returns whether they want to sign in anyway.
 */
export async function confirmAccountChange(): Promise<boolean> {
  const collected = collectedBy(getStore().getState())
  const isConfirmed = agreedTo === collected || (await ask())
  if (isConfirmed) agreedTo = collected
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
    // The back button closes the dialog without an answer.
    const stop = subscribe(() => {
      if (getModalQueue(getState()).queue.some(({ componentProps }) => componentProps === dialog)) return
      stop()
      resolve(false)
    })
  })
}
