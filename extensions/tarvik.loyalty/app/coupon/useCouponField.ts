import { useBusy } from '@app/framework'
import { getClientId } from '@app/settings'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { CONGRATS_DELAY_MS, redeemCoupon } from './redeemCoupon'

/** Returns the state of a field for a coupon code. The field is cleared after an answer. */
export function useCouponField() {
  const dispatch = useDispatch()
  const [code, setCode] = useState('')
  const { isBusy, run } = useBusy()
  const redeem = () =>
    run(async () => {
      if ((await dispatch(redeemCoupon(code, getClientId()))) === undefined) return
      // Waits until the congratulation covers the field. If it were empty before, another press would show an error.
      await new Promise(resolve => setTimeout(resolve, CONGRATS_DELAY_MS))
      setCode(typed => (typed === code ? '' : typed))
    })
  return { code, setCode, isBusy, redeem }
}
