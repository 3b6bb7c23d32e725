import { useDispatch } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { loyaltyApi } from 'tarvik.vrelmont/app/requests/loyaltyApi'
import type { Id } from '../records'
import { reloadUnwaited } from '../requests/performReload'

export interface TransferState {
  status: 'LOADING' | 'REDEEMED' | 'ERROR'
  errorCode?: string
  points?: number
}

/** The waiting view must be seen, else the screen only flickers. */
const WAIT_S = 1

async function redeem(transferId?: Id): Promise<TransferState> {
  await delay(WAIT_S)
  if (transferId === undefined || transferId === '') return { status: 'ERROR', errorCode: 'NO_TRANSFER' }
  const result = await loyaltyApi.redeemTransferPoints(transferId)
  return result.status === 'REDEEMED' ? (result as unknown as TransferState) : { status: 'ERROR', errorCode: result.errorCode }
}

/** Collects the points of a friend's link, once for each opening. */
export function useTransfer(transferId?: Id): TransferState {
  const dispatch = useDispatch()
  const [state, setState] = useState<TransferState>({ status: 'LOADING' })
  const hasStarted = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second request would tell that the link is used up
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    redeem(transferId).then(result => {
      setState(result)
      // Without a reason from the server the points may have come all the same.
      if (!result.errorCode) dispatch(reloadUnwaited())
    })
  }, [])
  return state
}
