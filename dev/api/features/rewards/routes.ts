import { send, sendList, sendRecord } from '../../server/answers'
import { type App, accountOf, fieldsOf, signedIn } from '../../server/request'
import type { World } from '../../server/world'
import { digitalReceipts } from '../receipts'
import { contestsAndFavourites } from './favourites'
import { promoRecords } from './promoCodes'
import { activate, redeem, setActivated } from './redemption'
import { contests, rewards } from './rewards'
import { allRewardsOf, findReward, rewardOf, rewardsOf } from './rewardsOf'

const client = '/api/v1/clients/:client'

/** Serves rewards, and lets customers activate and redeem them. */
export function routes(app: App, world: World) {
  app.get(`${client}/bounties-list`, c => send(c, allRewardsOf(world, accountOf(c))))

  app.get(`${client}/bounties`, c => {
    const shop = c.req.query('shop_id')
    const list = rewards.of(world).filter(reward => !shop || String(reward.shop) === shop)
    return sendList(c, 'tarvik.loyalty.bounties', rewardsOf(world, accountOf(c), list))
  })
  app.get(`${client}/contests`, c => sendList(c, 'tarvik.loyalty.contests', rewardsOf(world, accountOf(c), contests.of(world))))

  app.post(`${client}/bounties/activate`, c => send(c, activate(world, signedIn(c), fieldsOf(c))))
  app.post(`${client}/bounties/redeem`, c => send(c, redeem(world, signedIn(c), fieldsOf(c))))

  app.get(`${client}/bounties/savings`, c => {
    const total = digitalReceipts.of(world, signedIn(c)).reduce((sum, { savings }) => sum + savings, 0)
    return send(c, { total_savings: Math.round(total * 100) / 100, savings_type: 'RECEIPTS' })
  })

  app.get(`${client}/bounties/:id/redeemable-free-reward-usages`, c => {
    signedIn(c)
    const usages = findReward(world, c.req.param('id')).free_usages ?? []
    return send(c, { total: usages.reduce((sum, { count }) => sum + count, 0), usages })
  })

  app.patch(`${client}/bounties/:id`, c => {
    const account = signedIn(c)
    const reward = findReward(world, c.req.param('id'))
    setActivated(world, account, reward, Boolean(fieldsOf(c).is_activated))
    return sendRecord(c, 'tarvik.loyalty.filteredBounties', rewardOf(world, account, reward))
  })

  app.get('/api/v1/customer-relationships/promo-bounties', c => send(c, promoRecords(world, signedIn(c), 'received')))
  app.get('/api/v1/customer-relationships/activated-promo-bounties', c => send(c, promoRecords(world, signedIn(c), 'activated')))

  contestsAndFavourites(app, world)
}
