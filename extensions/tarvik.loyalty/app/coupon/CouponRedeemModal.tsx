import { showAlert } from '@app/device/alert'
import { hasExtension } from '@app/framework'
import { Spinner, Text, View, variable } from '@app/kit'
import { type Dispatch, mayHaveWorked } from '@app/resources'
import { getClientId } from '@app/settings'
import { useDispatch } from 'brivola.redux/app/state'
import { useEffect, useRef } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { openCongratsModal } from 'tarvik.vrelmont/app/state/actions'
import { alertFailure } from '../errorTexts'
import { buttonsFor } from '../points/HistoryButton'
import { t } from '../texts'
import { handleRedeemCouponResponse, redeemCoupon, requestRedemption } from './redeemCoupon'

const REWARD_DELAY_S = 0.2

/**
 * If customers tap a link twice, a second dialog opens about a second after the first one has sent the code. It does nothing, even
 * if the response was lost. A code that comes later is sent again, because customers can redeem some codes more than once, such as
 * one for each coffee.
 */
const TWICE_MS = 3000
let last: { code?: string; time: number } = { time: 0 }

/** Redeems a coupon. Used with the extension `tarvik.vostrel`, which shows the coupon's reward on its own screens. */
async function redeemForClientScreens(dispatch: Dispatch, code: string, close: () => void) {
  const outcome = handleRedeemCouponResponse({ payload: await requestRedemption(dispatch, code, getClientId()) })
  close()
  if (!outcome.payload) return showAlert(outcome.title, outcome.message)
  const { reward_id: rewardId, points, coupon } = outcome.payload
  if (!rewardId) return showAlert(t('zeroPointsCongratsTitle'), t('zeroPointsCongratsText'))
  await delay(REWARD_DELAY_S)
  const [title, text] = [t('congratsWithReward.title'), t('congratsWithReward.description')]
  dispatch(openCongratsModal({ rewardId, points, coupon, title, text, buttonText: t('congratsWithReward.buttonText') }))
}

/** Redeems a code from a link or the scanner. The result is shown even if the customer has closed this dialog. */
export function useCouponRedemption(code: string, closeModal: () => void) {
  const dispatch = useDispatch()
  const close = useRef(closeModal)
  close.current = closeModal
  const sent = useRef<string>(undefined)

  useEffect(() => {
    // In development, React runs effects twice. The code must be sent only once.
    if (sent.current === code) return
    sent.current = code
    const closeNow = () => close.current()
    async function redeem() {
      if (last.code === code && performance.now() - last.time < TWICE_MS) return closeNow()
      // Waits a second before sending the code. Otherwise the dialog would only flicker if the response is fast.
      await delay(1)
      try {
        if (hasExtension('tarvik.vostrel')) await redeemForClientScreens(dispatch, code, closeNow)
        else await dispatch(redeemCoupon(code, getClientId()))
      } finally {
        last = { code, time: performance.now() }
        closeNow()
      }
    }
    redeem().catch(error => {
      const isUnclear = mayHaveWorked(error)
      alertFailure(isUnclear ? 'UNEXPECTED_ERROR' : error, isUnclear && t('couponMaybeRedeemedMessage'), buttonsFor(isUnclear))
    })
  }, [dispatch, code])
}

/** Covers the app with a spinner while a code is being redeemed. */
export function CouponRedeemModal({ code = '', closeModal }: { code?: string; closeModal: () => void }) {
  useCouponRedemption(code, closeModal)
  const gutter = variable('largeGutter')
  return (
    <View
      testID="modal.couponRedeem"
      style={{ backgroundColor: variable('backgroundColor'), paddingHorizontal: gutter, paddingVertical: 2 * gutter }}
    >
      <Spinner />
      <Text styleName="h-center md-gutter-top">{t('couponRedeemModal.processingText')}</Text>
    </View>
  )
}
