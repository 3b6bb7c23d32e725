import { appState } from '@app/device/app-state'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import type { Bounty } from '../../records'
import { type ActiveVoucher, getActiveVoucher, getVoucherSeconds, NoVoucher } from './voucherRecord'

/** Whether a voucher of the reward runs, looked up whenever the customer sees the screen again, and after a redemption. */
export function useVoucher(bounty: Bounty, isRedeeming: boolean) {
  const [isRunning, setRunning] = useState(false)
  const [isShown, setShown] = useState(false)
  const overallSeconds = useSelector(getVoucherSeconds)
  const userId = useSelector(getUser)?.id

  // biome-ignore lint/correctness/useExhaustiveDependencies: a voucher belongs to its customer
  const look = useCallback(async () => {
    const voucher = await getActiveVoucher(bounty, overallSeconds).catch(() => undefined)
    const isFound = (voucher?.remainingSeconds ?? 0) > 0
    setRunning(isFound)
    return isFound
  }, [bounty.id, overallSeconds, userId])
  useEffect(() => {
    if (!isRedeeming) look()
  }, [look, isRedeeming])
  useSeenAgain(look)

  const show = useCallback(() => setShown(true), [])
  function hide() {
    setShown(false)
    look()
  }
  return { isRunning, isShown, look, show, hide }
}

const RETRY_MS = 1000

/** The voucher that is on the screen. Nothing until it has been read. */
export function useShownVoucher(bounty: Bounty) {
  const [overallSeconds] = useState(useSelector(getVoucherSeconds))
  const [voucher, setVoucher] = useState<Partial<ActiveVoucher>>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: one modal shows one reward
  useEffect(() => {
    let retry: ReturnType<typeof setTimeout> | undefined
    const read = async () => {
      clearTimeout(retry)
      try {
        setVoucher(await getActiveVoucher(bounty, overallSeconds))
      } catch (error) {
        // It has been ended in another tab. A store that fails has ended nothing.
        if (error instanceof NoVoucher) setVoucher(last => ({ ...last, remainingSeconds: 0 }))
        else retry = setTimeout(read, RETRY_MS)
      }
    }
    read()
    const stop = appState.on(state => state === 'active' && read())
    return () => {
      stop()
      clearTimeout(retry)
    }
  }, [])

  const expire = useCallback(() => setVoucher(last => ({ ...last, remainingSeconds: 0 })), [])
  return { voucher, overallSeconds, expire }
}
