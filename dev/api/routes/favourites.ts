/*
 * Lets a signed-in customer enter contests for points and keep a list of favourite rewards. Both
 * live in the record that `belongingsOf` returns for the account, which the routes change in
 * place. Favourites store only an own id and the reward's id; the reward itself is looked up anew
 * whenever the list is sent.
 */
import { send, sendList } from '../answers'
import { type App, fieldsOf, signedIn } from '../asking'
import { belongingsOf, nextId } from '../customers/belongings'
import { movePoints } from '../customers/movePoints'
import { isRunning, rewardOf } from '../customers/rewardsOf'
import { refuse } from '../refusals'
import type { World } from '../world'
import { findReward } from './rewards'

/** Taking part in contests, and the reward a customer saves for. */
export function contestsAndFavourites(app: App, world: World) {
  app.post('/api/v1/clients/:client/bounties/:id/participate', c => {
    const account = signedIn(c)
    const contest = world.data.contests.find(({ id }) => String(id) === c.req.param('id'))
    if (!contest) throw refuse(404, 'BOUNTY_NOT_FOUND')
    const { rewards } = belongingsOf(world, account)
    if (rewards[contest.id]?.participates) throw refuse(400, 'ALREADY_PARTICIPATED', { status: 400 })
    // All checks come before the first change, so a refused request costs nothing. With 50 points
    // needed, a customer with 49 is refused and one with exactly 50 gets in.
    if (!isRunning(contest) || account.relationship.points < contest.needed_points) {
      throw refuse(400, 'BOUNTY_NOT_PARTICIPATED', { status: 400 })
    }
    // Spreading the old entry keeps what else is recorded about this contest; spreading
    // `undefined` is harmless when there is none.
    rewards[contest.id] = { ...rewards[contest.id], participates: true }
    movePoints(world, account, -contest.needed_points, { code: 'CONTEST', message: contest.name })
    return send(c, { success: true })
  })

  const favourites = '/api/v1/clients/:client/favourite-rewards'

  app.get(favourites, c => {
    const account = signedIn(c)
    const entries = belongingsOf(world, account).favourites.map(({ id, reward }) => ({
      id,
      reward,
      bounty: rewardOf(world, account, findReward(world, reward)),
    }))
    return sendList(c, 'tarvik.loyalty.favouriteRewards', entries, { plain: 'list' })
  })

  app.post(favourites, c => {
    const account = signedIn(c)
    const { id: reward } = findReward(world, fieldsOf(c).reward)
    const belongings = belongingsOf(world, account)
    const known = belongings.favourites.find(entry => entry.reward === reward)
    // Adding a reward twice keeps the first entry and its id: the repeat is answered with 200, a
    // new entry with 201.
    const entry = known ?? { id: nextId(), reward }
    if (!known) belongings.favourites.push(entry)
    return send(c, entry, known ? 200 : 201)
  })

  app.patch(`${favourites}/:id/deactivate`, c => {
    const belongings = belongingsOf(world, signedIn(c))
    // The path holds the id of the favourite entry, not that of the reward.
    const entry = belongings.favourites.find(({ id }) => String(id) === c.req.param('id'))
    if (!entry) throw refuse(404, 'FAVOURITE_NOT_FOUND')
    belongings.favourites = belongings.favourites.filter(one => one !== entry)
    return send(c, { id: entry.id })
  })
}
