import { useBusy } from '@app/framework'
import { getClientId } from '@app/settings'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { CONGRATS_DELAY_MS, redeemCoupon } from './redeemCoupon'

/** Returns the state of an input for coupon codes. The input is cleared once the server has accepted or rejected the code. */
export function useCouponField() {
  const dispatch = useDispatch()
  const [code, setCode] = useState('')
  const { isBusy, run } = useBusy()
  const redeem = () =>
    run(async () => {
      if ((await dispatch(redeemCoupon(code, getClientId()))) === undefined) return
      // Clears the input only when the congratulations dialog covers it, so that a second press shows no error.
      await new Promise(resolve => setTimeout(resolve, CONGRATS_DELAY_MS))
      setCode(typed => (typed === code ? '' : typed))
    })
  return { code, setCode, isBusy, redeem }
}
