import { refuse, refuseWith200 } from '../../server/refusals'
import type { Fields } from '../../server/request'
import { nextId } from '../../server/sampleData'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { movePoints } from '../points/movePoints'
import { pointPools } from '../points/pointPools'
import { settings } from '../settings/settings'
import { inAMonth, newPromoCode, promoCodes, promoRecord } from './promoCodes'
import type { Reward } from './rewards'
import { rewardHistory, rewards } from './rewards'
import { allRewardsOf, obstacle, priceOf, rewardOf } from './rewardsOf'

/** Activates a reward. Rewards for the web shop return their code immediately. */
export function activate(world: World, account: Account, { bounty_id }: Fields) {
  const reward = rewards.of(world).find(({ id }) => String(id) === String(bounty_id))
  if (!reward || !rewardOf(world, account, reward).is_activateable) throw refuseWith200('BOUNTY_NOT_ACTIVATED')
  setActivated(world, account, reward, true)
  const record = { id: nextId(), reward: reward.id, codes: [newPromoCode()], expiration_date: inAMonth() }
  if (reward.reward_type === 3) promoCodes.of(world, account).unshift(record)
  return {
    success: true,
    activated_bounty: reward.reward_type === 3 ? promoRecord(world, account, record) : undefined,
    bounties: allRewardsOf(world, account),
  }
}

export function setActivated(world: World, account: Account, reward: Reward, activated: boolean) {
  const { is_activated, is_activateable, is_deactivatable } = rewardOf(world, account, reward)
  if (activated === is_activated) return
  if (activated ? !is_activateable : !is_deactivatable) throw refuse(400, 'BOUNTY_NOT_ACTIVATED')
  const histories = rewardHistory.of(world, account)
  histories[reward.id] = { ...histories[reward.id], activated }
  const message = activated
    ? { de: 'Prämie aktiviert', en: 'Reward activated' }
    : { de: 'Prämie beendet', en: 'Reward switched off' }
  movePoints(world, account, activated ? -priceOf(reward) : 0, { code: 'REWARD', message })
}

/** Redeems a reward, and updates the customer's points, the stock and the limits. */
export function redeem(world: World, account: Account, fields: Fields) {
  const reward = rewards.of(world).find(({ id }) => String(id) === String(fields.bounty_id))
  const quantity = Number(fields.quantity ?? 1)
  if (!reward || reward.activation || !Number.isInteger(quantity) || quantity < 1 || isIncomplete(world, reward, fields)) {
    throw refuseWith200('BOUNTY_NOT_REDEEMABLE')
  }
  const histories = rewardHistory.of(world, account)
  const history = histories[reward.id] ?? {}
  const code = obstacle(reward, history, account, rewardOf(world, account, reward).cr_points, quantity)
  if (code) throw refuseWith200(code)

  histories[reward.id] = { ...history, redeemed: (history.redeemed ?? 0) + quantity }
  if (reward.availability !== undefined) {
    reward.amount ??= reward.availability
    reward.availability -= quantity
  }
  pay(world, account, reward, quantity)
  const codes = reward.reward_type === 3 ? [newPromoCode()] : []
  const record = { id: nextId(), reward: reward.id, codes, created: new Date().toISOString(), variations: variationsOf(fields) }
  if (codes.length) promoCodes.of(world, account).unshift(record)
  return { success: true, fetched_bounty: promoRecord(world, account, record), promo_code: codes[0] }
}

function isIncomplete(world: World, reward: Reward, fields: Fields): boolean {
  // If this setting is on, the app asks for neither the shop nor the variation.
  const isRedeemedAtOnce = settings.of(world).loyalty?.skip_redeem_in_shop_bounty_screen === true
  const required =
    reward.app_form?.form_definition.sections.flatMap(section => section.fields).filter(field => field.required) ?? []
  const chosen = variationsOf(fields)
  return (
    (!isRedeemedAtOnce && Boolean(reward.require_shop_when_redeemed && !fields.shop)) ||
    required.some(({ key }) => !fields[`form_data__${key}`] && !fields[`form_data__${key}_0`]) ||
    (!isRedeemedAtOnce &&
      Boolean(
        reward.variation_groups?.some(
          ({ key, random }) => !random && !chosen.some(variation => variation.key === key && variation.value),
        ),
      ))
  )
}

function variationsOf({ variations = [] }: Fields): { key: string; value: string }[] {
  if (typeof variations !== 'string') return variations
  try {
    return JSON.parse(variations)
  } catch {
    throw refuseWith200('BOUNTY_NOT_REDEEMABLE')
  }
}

/** Pays with free usages first, starting with those that expire soonest. Deducts points for the rest. */
function pay(world: World, account: Account, reward: Reward, quantity: number) {
  let toPay = quantity
  for (const usage of reward.free_usages ?? []) {
    const used = Math.min(usage.count, toPay)
    usage.count -= used
    toPay -= used
  }
  const pool = reward.pool ? pointPools.of(world).find(({ id }) => id === reward.pool) : undefined
  movePoints(world, account, -priceOf(reward) * toPay, {
    code: 'REWARD',
    message: reward.name,
    shop: reward.shop,
    pool,
  })
}
