import { send, sendList } from '../../server/answers'
import { refuse } from '../../server/refusals'
import { type App, fieldsOf, signedIn } from '../../server/request'
import { customerData, nextId } from '../../server/sampleData'
import type { World } from '../../server/world'
import { movePoints } from '../points/movePoints'
import { contests, rewardHistory, rewards } from './rewards'
import { findReward, isRunning, priceOf, rewardOf } from './rewardsOf'

/** The rewards that each customer is saving for, the latest first: the home screen only shows that one. */
const saved = customerData<{ id: number; reward: number }[]>(() => ({ mila: [{ id: 801, reward: 101 }] }), [])

/** Lets customers enter contests, and choose a reward to save for. */
export function contestsAndFavourites(app: App, world: World) {
  app.post('/api/v1/clients/:client/bounties/:id/participate', c => {
    const account = signedIn(c)
    const contest = contests.of(world).find(({ id }) => String(id) === c.req.param('id'))
    if (!contest) throw refuse(404, 'BOUNTY_NOT_FOUND')
    const histories = rewardHistory.of(world, account)
    if (histories[contest.id]?.participates) throw refuse(400, 'ALREADY_PARTICIPATED', { status: 400 })
    if (!isRunning(contest) || account.relationship.points < contest.needed_points) {
      throw refuse(400, 'BOUNTY_NOT_PARTICIPATED', { status: 400 })
    }
    histories[contest.id] = { ...histories[contest.id], participates: true }
    movePoints(world, account, -priceOf(contest), { code: 'CONTEST', message: contest.name })
    return send(c, { success: true })
  })

  const favourites = '/api/v1/clients/:client/favourite-rewards'

  app.get(favourites, c => {
    const account = signedIn(c)
    // The reward may be missing if a client has replaced the sample rewards.
    const there = rewards.of(world)
    const entries = saved.of(world, account).flatMap(({ id, reward }) => {
      const bounty = there.find(one => one.id === reward)
      return bounty ? { id, reward, bounty: rewardOf(world, account, bounty) } : []
    })
    return sendList(c, 'tarvik.loyalty.favouriteRewards', entries, { plain: 'list' })
  })

  app.post(favourites, c => {
    const account = signedIn(c)
    const { id: reward } = findReward(world, fieldsOf(c).reward)
    const own = saved.of(world, account)
    const known = own.find(entry => entry.reward === reward)
    const entry = known ?? { id: nextId(), reward }
    // The newest comes first: the home screen only shows that one.
    if (!known) own.unshift(entry)
    return send(c, entry, known ? 200 : 201)
  })

  app.patch(`${favourites}/:id/deactivate`, c => {
    const own = saved.of(world, signedIn(c))
    const index = own.findIndex(({ id }) => String(id) === c.req.param('id'))
    if (index < 0) throw refuse(404, 'FAVOURITE_NOT_FOUND')
    const [entry] = own.splice(index, 1)
    return send(c, { id: entry.id })
  })
}
