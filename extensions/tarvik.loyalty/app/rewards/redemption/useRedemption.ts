import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import type { Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent } from 'react'
import { isAwaited } from '../../attempts'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { type Redeemed, useAnnouncements } from './announce'
import { reloadAfterRedemption } from './deliver'
import { followRedemption, type Problem, redeemOnce, type Wish } from './redeemOnce'
import { openRedemptions } from './redemptionAttempt'

/** Tells the customer why he has not got it, or that nobody knows whether he has. */
function explainProblem(problem: Problem): void {
  const failed = t('redeemInShopBountyScreen.alertErrorMessage')
  const isNotRedeemable = problem.kind === 'refused' && problem.code === 'BOUNTY_NOT_REDEEMABLE'
  const texts = {
    refused: t(`redeemInShopBountyScreen.${isNotRedeemable ? 'alertBountyNotRedeemable' : 'alertBountyNotValid'}`),
    failed,
    unclear: `${failed} ${t('redeemInShopBountyScreen.alertMaybeRedeemedMessage')}`,
  }
  showAlert(t('redeemInShopBountyScreen.alertErrorTitle'), texts[problem.kind])
}

interface Redemption {
  /** Also for one whose answer was lost, by a reload for example. */
  onRedeemed: (redeemed: Redeemed) => void
  /** For screens with texts of their own. */
  onProblem?: (problem: Problem) => void
  /** What was asked for is done, wherever the customer is by now. */
  onSent?: () => void
}

/** The one way to redeem a reward: once, however often it is asked for, on however many screens and in however many tabs. */
export function useRedemption(bounty: Bounty, { onRedeemed, onProblem = explainProblem, onSent }: Redemption) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`reward:${bounty.id}`)
  const userId = useSelector(getUser)?.id
  useAnnouncements(bounty.id, onRedeemed)

  const carryOut = (thunk: Thunk<Promise<Problem | undefined>>) =>
    run(async () => {
      const problem = await dispatch(thunk)
      if (!problem) return onSent?.()
      onProblem(problem)
      dispatch(reloadAfterRedemption(bounty))
    })

  const goOn = useEffectEvent(() => void carryOut(followRedemption(bounty)))
  useEffect(() => {
    openRedemptions(userId, bounty.id).then(attempts => attempts.some(isAwaited) && goOn())
  }, [bounty.id, userId])

  return { isBusy, run, redeem: (wish: Wish = {}) => carryOut(redeemOnce(bounty, wish)) }
}
