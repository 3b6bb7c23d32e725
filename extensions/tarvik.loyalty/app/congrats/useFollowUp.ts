import { facebook } from '@app/device/sign-in-facebook'
import { getExtension, useOnce } from '@app/framework'
import { kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { modalQueueAdd, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { useAnswer } from 'tarvik.vrelmont/app/dialogs/useAnswer'
import type { LocationIdentifier } from '../records'
import type { CongratsProps } from './showCongratsModal'

interface StoreRatings {
  triggerAppReviewPrompt?(event: object): unknown
}

const nothing = () => undefined

/** With the client's animation, customers can't close the dialog until the server has responded. */
const LONGEST_WAIT_MS = 3000

const fetchAvailableActionsAfterEvent = (
  event: LocationIdentifier,
  shopId?: unknown,
): Promise<{ actions?: { key?: string }[] }> =>
  apiRequest('/customer-relationships/available-actions-after-notification/?v2=true', {
    method: 'POST',
    body: { ...event, ...(shopId ? { shop_id: shopId } : {}) },
    timeout: LONGEST_WAIT_MS,
  })

/**
 * After the customer has earned points, asks the server what to suggest next, such as rating the visit. Returns a function that
 * closes the congratulations dialog and opens the suggestion.
 */
export function useFollowUp({ locationIdentifier = {}, shop, onCongratsDone = nothing }: CongratsProps, closeModal: () => void) {
  const dispatch = useDispatch()
  const keepsReceipts = useSelector(state => Boolean(getVrelSettings(state, 'receipt')?.enable_receipt_archive))
  const offered = useRef('')
  const [isAsking, setAsking] = useState(true)

  useOnce(() =>
    fetchAvailableActionsAfterEvent(locationIdentifier, shop?.value)
      .then(({ actions }) => {
        offered.current = actions?.[0]?.key ?? ''
      })
      .catch(error => console.log('The suggestions after an event could not be loaded', kindOf(error)))
      .finally(() => setAsking(false)),
  )
  const answer = useAnswer(onCongratsDone)

  function onNext() {
    // The button can be pressed a second time while the dialog fades out. That press is ignored.
    if (!answer()) return
    closeModal()
    const componentProps = { locationIdentifier, onClose: onCongratsDone, shop }
    if (offered.current === 'LOCATION_RATING') {
      dispatch(modalQueueAdd({ componentName: 'RatingInlineView', componentProps, modalProps: { shouldShowNavBar: false } }))
    } else if (offered.current === 'FACEBOOK_POSTING' && facebook.isAvailable) {
      dispatch(openInGlobalModal('FacebookPostingModal', componentProps))
    } else {
      onCongratsDone()
      if (offered.current === 'APP_RATING') {
        getExtension<StoreRatings>('tarvik.appstore-ratings')?.triggerAppReviewPrompt?.({ locationIdentifier })
      }
    }
    if (keepsReceipts && locationIdentifier.rksv_bon_id) dispatch(openInGlobalModal('ReceiptArchiveModal', {}))
  }
  return { isAsking, onNext }
}
