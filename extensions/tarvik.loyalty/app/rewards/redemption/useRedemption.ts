import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import type { Thunk } from '@app/resources'
import { getVrelSettings } from '@app/shell/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import type { Bounty } from '../../records'
import { reloadUnwaited } from '../../state/performReload'
import { t } from '../../texts'
import { type Outcome, type Redeemed, redeemOnce, settle } from './redeemOnce'
import { readMark, type ShopChoice } from './redemptionMark'

export type Problem = Exclude<Outcome, Redeemed | { kind: 'elsewhere' }>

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
  /** Another tab was quicker, and has told the customer. */
  onElsewhere?: () => void
  /** For screens with texts of their own. */
  onProblem?: (problem: Problem) => void
}

/** The one way to redeem a reward: once, however often it is asked for, on however many screens and in however many tabs. */
export function useRedemption(bounty: Bounty | undefined, redemption: Redemption) {
  const { onRedeemed, onElsewhere, onProblem = explainProblem } = redemption
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`reward:${bounty?.id}`)
  const userId = useSelector(getUser)?.id
  const hasShopPoints = useSelector(state => getVrelSettings(state, 'loyalty')?.location_point_pool_enabled)

  const follow = (thunk: Thunk<Promise<Outcome | undefined>>) =>
    run(async () => {
      const outcome = await dispatch(thunk)
      if (outcome?.kind === 'redeemed') onRedeemed(outcome)
      else if (outcome?.kind === 'elsewhere') onElsewhere?.()
      else if (outcome) onProblem(outcome)
      // What the server has not refused may have cost its points.
      if (outcome && outcome.kind !== 'refused')
        afterInteractions(() => dispatch(reloadUnwaited(hasShopPoints, bounty?.shop?.id)))
    })

  // biome-ignore lint/correctness/useExhaustiveDependencies: looked for once, when the reward and the customer are known
  useEffect(() => {
    if (bounty) readMark(bounty.id, userId).then(mark => mark && follow(settle(bounty)))
  }, [bounty?.id, userId])

  return {
    isBusy,
    run,
    /** `fields` go to the server; `chosen` is kept with the mark until the answer has come. */
    redeem: (fields: object | FormData = {}, chosen?: ShopChoice) => bounty && follow(redeemOnce(bounty, fields, chosen)),
  }
}
