import { useBusy } from '@app/framework'
import type { Thunk } from '@app/resources'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { useDispatch } from 'brivola.redux/app/state'
import type { Bounty } from '../records'
import { getBounties } from '../state/selectors'
import { t } from '../texts'
import { ask, type Question } from './ask'
import type { RewardParams } from './details/useReward'
import { loadPaidQuantity, usePaidQuantity } from './freeUsages'
import { activateQuestion, redeemQuestion } from './redemption/questions'
import { findReward, getPrice, shouldShowConfirmationDialog } from './rewardRules'

export interface PriceToConfirm {
  price: number
  /** Asks the customer to confirm the price. Undefined if that isn't necessary. */
  question?: Question
}

/** Returns the reward from the store. It may have changed while the customer was confirming the price. */
export const latestOf =
  (bounty: Bounty): Thunk<Bounty> =>
  (_, getState) =>
    findReward(getBounties(getState()), bounty.id) ?? bounty

/** Returns the price that the customer sees before they redeem the reward. */
export const useSeenPrice = (bounty: Bounty, quantity = 1): number => getPrice(bounty, usePaidQuantity(bounty, quantity))

/**
 * Returns the price of redeeming a reward. Customers have to confirm a price that is higher than the one they have seen, even if
 * the client wants no confirmation.
 */
export const redemptionPrice =
  (bounty: Bounty, quantity: number, seenPrice: number): Thunk<Promise<PriceToConfirm>> =>
  async dispatch => {
    const paidQuantity = await loadPaidQuantity(bounty, quantity)
    const latest = dispatch(latestOf(bounty))
    const price = getPrice(latest, paidQuantity)
    const mustConfirm = price > seenPrice || shouldShowConfirmationDialog(latest, 'redeem')
    return { price, question: mustConfirm ? redeemQuestion(latest, paidQuantity) : undefined }
  }

/** Returns the price of activating a reward. Reads the reward again on each call, because its price may have changed. */
export const activationPrice =
  (readReward: Thunk<Bounty>): Thunk<Promise<PriceToConfirm>> =>
  async dispatch => {
    const bounty = dispatch(readReward)
    const price = getPrice(bounty)
    return { price, question: shouldShowConfirmationDialog(bounty, 'activate') ? activateQuestion(bounty, price) : undefined }
  }

/** Identifies the page that the customer sees. All pages of the same reward count as one. */
function currentPage(): string {
  const route = getCurrentRoute()
  return String((route?.params as RewardParams | undefined)?.bountyId ?? route?.key)
}

/**
 * Asks customers to confirm a price before they pay it. If the price has risen by the time they confirm, asks them again.
 *
 * The question doesn't name the reward. If a link or push message has opened another reward's page in the meantime, customers would
 * think that the question is about that one. Confirming it then does nothing.
 */
export function useConfirmPrice() {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()

  function confirmPrice(loadPrice: Thunk<Promise<PriceToConfirm>>, onConfirm: (pressedAt: number) => void) {
    const pressedAt = Date.now()
    const page = currentPage()
    /** `confirmed` is the price that the customer has already confirmed. Undefined for the first question. */
    const askIfNeeded = (confirmed?: number) =>
      run(async () => {
        const { price, question } = await dispatch(loadPrice)
        if (!question || (confirmed !== undefined && price <= confirmed)) return onConfirm(pressedAt)
        if (currentPage() !== page) return
        const text = confirmed === undefined ? question.text : `${t('priceHasRisen')}\n\n${question.text}`
        ask({ ...question, text }, () => {
          if (currentPage() === page) askIfNeeded(price)
        })
      })
    askIfNeeded()
  }
  return { isConfirming: isBusy, confirmPrice }
}
