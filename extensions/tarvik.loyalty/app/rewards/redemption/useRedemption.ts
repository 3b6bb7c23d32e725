import { useBusy } from '@app/framework'
import type { Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { t as generalText } from 'brivola.application/app/texts'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent } from 'react'
import { isAwaited } from '../../attempts'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { type Redeemed, useAnnouncements } from './announce'
import { reloadAfterRedemption } from './deliver'
import { type Problem, type RedemptionInput, redeemOnce, waitForRedemption } from './redeemOnce'
import { openRedemptions } from './redemptionAttempt'

/** Returns the title and the text that say why the reward wasn't redeemed, or that the outcome is unknown. */
function explainProblem({ kind, code, message }: Problem): [title: string, message: string] {
  const failed = t('redeemInShopBountyScreen.alertErrorMessage')
  const reason = code === 'BOUNTY_NOT_REDEEMABLE' ? 'alertBountyNotRedeemable' : 'alertBountyNotValid'
  const texts = {
    rejected: message ?? t(`redeemInShopBountyScreen.${reason}`),
    offline: generalText('networkErrorMessage'),
    failed,
    unclear: `${failed} ${t('redeemInShopBountyScreen.alertMaybeRedeemedMessage')}`,
  }
  return [t('redeemInShopBountyScreen.alertErrorTitle'), texts[kind]]
}

interface Redemption {
  /** Called once the app knows that the reward was redeemed. That may be after a reload. */
  onRedeemed: (redeemed: Redeemed) => void
  /** Replaces the texts that explain a problem. */
  explain?: typeof explainProblem
  /** Called if the server has rejected the redemption, perhaps without saying why. */
  onRejected?: () => void
  /** Called after a success, even if the customer has left the screen. */
  onSent?: () => void
}

/**
 * Redeems a reward. Sends only one request, even if the customer presses several times, or on several screens and browser tabs.
 */
export function useRedemption(bounty: Bounty, { onRedeemed, explain = explainProblem, onRejected, onSent }: Redemption) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`reward:${bounty.id}`)
  const userId = useSelector(getUser)?.id
  const alertProblem = useAnnouncements(bounty.id, onRedeemed)

  const carryOut = (thunk: Thunk<Promise<Problem | undefined>>) =>
    run(async () => {
      const problem = await dispatch(thunk)
      if (!problem) return onSent?.()
      if (problem.kind === 'rejected' || problem.kind === 'failed') onRejected?.()
      const reload = () => dispatch(reloadAfterRedemption(bounty))
      // If the server doesn't say why it refuses, the customer has probably spent the points or used the reward on another phone.
      const offersHistory = problem.kind === 'unclear' || (problem.kind === 'rejected' && !problem.message)
      // Reloads the points again when the customer closes the alert, because the connection may only be back by then.
      alertProblem(explain(problem), offersHistory, reload)
      reload()
    })

  const resume = useEffectEvent(() => void carryOut(waitForRedemption(bounty)))
  useEffect(() => {
    openRedemptions(userId, bounty.id).then(attempts => {
      if (attempts.some(isAwaited)) resume()
    })
  }, [bounty.id, userId])

  return { isBusy, run, redeem: (input: RedemptionInput = {}) => carryOut(redeemOnce(bounty, input)) }
}
