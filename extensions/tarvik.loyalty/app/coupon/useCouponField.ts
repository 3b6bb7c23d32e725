import { useBusy } from '@app/framework'
import { getClientId } from '@app/settings'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { CONGRATS_DELAY_MS, redeemCoupon } from './redeemCoupon'

/** A field for a coupon's code. It empties itself once an answer has come. */
export function useCouponField() {
  const dispatch = useDispatch()
  const [code, setCode] = useState('')
  const { isBusy, run } = useBusy()
  const redeem = () =>
    run(async () => {
      if ((await dispatch(redeemCoupon(code, getClientId()))) === undefined) return
      // Empty before the answer covers it, the field would complain to whoever presses once more.
      await new Promise(resolve => setTimeout(resolve, CONGRATS_DELAY_MS))
      setCode(typed => (typed === code ? '' : typed))
    })
  return { code, setCode, isBusy, redeem }
}
