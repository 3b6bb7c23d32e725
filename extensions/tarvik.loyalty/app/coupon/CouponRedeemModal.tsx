import { getClientId } from '@app/client'
import { showAlert } from '@app/device/alert'
import { hasExtension } from '@app/framework'
import { Spinner, Text, View, variable } from '@app/kit'
import type { Dispatch } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { useEffect, useRef } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { openCongratsModal } from 'tarvik.vrelmont/app/state/actions'
import { t } from '../texts'
import { handleRedeemCouponResponse, redeemCoupon, requestRedemption } from './redeemCoupon'

const REWARD_DELAY_S = 0.2

/** One client's own screens show which reward a coupon has brought. */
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

/** Redeems a code that came by a link or from the scanner. The outcome shows whether the dialog is still there or not. */
export function CouponRedeemModal({ code = '', closeModal }: { code?: string; closeModal: () => void }) {
  const dispatch = useDispatch()
  const close = useRef(closeModal)
  close.current = closeModal
  const sent = useRef<string>(undefined)

  useEffect(() => {
    // Development mode mounts twice.
    if (sent.current === code) return
    sent.current = code
    const closeNow = () => close.current()
    async function redeem() {
      // The spinner must be seen, else the dialog only flickers.
      await delay(1)
      if (hasExtension('tarvik.vostrel')) return redeemForClientScreens(dispatch, code, closeNow)
      await dispatch(redeemCoupon(code, getClientId()))
      closeNow()
    }
    redeem().catch(() => {
      closeNow()
      showAlert(t('errorTitles.unexpectedError'), t('errorMessages.unexpectedError'))
    })
  }, [dispatch, code])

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
