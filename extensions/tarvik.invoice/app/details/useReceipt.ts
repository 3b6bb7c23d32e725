import { useBusy } from '@app/framework'
import { variable } from '@app/kit'
import { invalidate } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { ToastQueue } from 'brivola.application/app/ToastQueue'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import type { Activity } from 'tarvik.loyalty/app/history/activities'
import { DIGITAL_RECEIPTS_SCHEMA } from '../names'
import type { DigitalReceipt } from '../receipts'
import { loadReceipt, markAsFavourite, unmarkAsFavourite } from '../requests'
import { fetchDigitalReceipts } from '../state'

export interface ReceiptParams {
  receipt?: DigitalReceipt | null
  /** An entry of the points history. Its metadata contains the receipt's id. */
  activity?: Activity | null
  /** Reloads the list from which the receipt was opened. */
  fetchData?: () => unknown
}

/** Returns the receipt that a list has passed to the screen, or loads the receipt of an entry in the points history. */
export function useReceipt({ receipt: given, activity }: ReceiptParams) {
  const id = given ? undefined : activity?.metadata?.receipt_id
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [DIGITAL_RECEIPTS_SCHEMA, id],
    queryFn: () => loadReceipt(id!),
    enabled: Boolean(id),
  })
  return { receipt: given ?? data, isLoading: isFetching && !data, hasFailed: isError, tryAgain: refetch }
}

const showErrorInToast = (message = '') =>
  ToastQueue.showError({
    message,
    position: 'bottom',
    bottomOffset: 30,
    visibilityTime: 2000,
    autoHide: true,
    iconName: 'close',
    durationIndicator: false,
    style: {
      container: { backgroundColor: variable('backgroundColor') },
      textContainer: { height: 'auto', justifyContent: 'center' },
    },
  })

/**
 * Changes the favourite star immediately, and changes it back if the request fails. If the customer taps it several times, only
 * the last tap counts.
 */
export function useFavourite(receipt?: DigitalReceipt, fetchData?: () => unknown) {
  const dispatch = useDispatch()
  const { run } = useBusy()
  const [chosen, setChosen] = useState<boolean>()
  const isFavourite = chosen ?? receipt?.is_favourite === true
  const wanted = useRef(isFavourite)

  function want(mark: boolean) {
    wanted.current = mark
    setChosen(mark)
  }
  function toggle() {
    if (!receipt) return
    want(!isFavourite)
    run(async () => {
      let isMarked = isFavourite
      while (wanted.current !== isMarked) {
        const mark = wanted.current
        const { success, errorMessage } = await (mark ? markAsFavourite : unmarkAsFavourite)(receipt.id)
        if (success) isMarked = mark
        else if (wanted.current === mark) {
          want(isMarked)
          return showErrorInToast(errorMessage)
        }
      }
      // Other lists also contain this receipt, so they have to be reloaded.
      dispatch(invalidate(DIGITAL_RECEIPTS_SCHEMA))
      if (typeof fetchData === 'function') fetchData()
      else dispatch(fetchDigitalReceipts({ filter: '{"receipt.favourite":true}' })).catch(() => undefined)
    })
  }
  return { isFavourite, toggle }
}
