import { platform } from '@app/device/platform'
import { useBusy } from '@app/framework'
import { getClientId } from '@app/settings'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { CONGRATS_DELAY_MS, redeemCoupon } from './redeemCoupon'

const waitForMessage = () => new Promise(resolve => setTimeout(resolve, CONGRATS_DELAY_MS))

/** Returns the state of an input for coupon codes. The input is cleared once the server has accepted or rejected the code. */
export function useCouponField() {
  const dispatch = useDispatch()
  const [code, setCode] = useState('')
  const { isBusy, run } = useBusy()
  const redeem = () =>
    run(async () => {
      const isRedeemed = await dispatch(redeemCoupon(code, getClientId()))
      // Until a message covers the input, a second press would send the code again. Only iPhones show alerts with a delay.
      if (isRedeemed !== undefined || platform.os === 'ios') await waitForMessage()
      if (isRedeemed !== undefined) setCode(typed => (typed === code ? '' : typed))
    })
  return { code, setCode, isBusy, redeem }
}
