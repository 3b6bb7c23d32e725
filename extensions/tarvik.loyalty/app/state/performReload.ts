import { getExtension, type TreeDependency } from '@app/framework'
import {
  announceChange,
  type Dispatch,
  find,
  isBusy,
  kindOf,
  type ResourceCall,
  type State,
  statusOf,
  type Thunk,
} from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { refreshProfile } from 'tarvik.auth/app/profile/updateProfile'
import { fetchCustomerRelationship, shopRelationships } from 'tarvik.auth/app/state/requests'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { CLIENT_BOUNTY_SCHEMA } from '../names'
import type { BountyLists, EventAnswer, Id } from '../records'
import { fetchBounties, fetchFilteredBounties, fetchFilteredContests, shopBounties } from './requests'
import { getBounties, getFilteredBountiesSource, getFilteredContestsSource } from './selectors'

interface Challenges {
  fetchChallenges?(): ResourceCall | Thunk
}

/** Reloads all data that change together with the customer's points. Rejects as soon as one of the requests fails. */
export const performReload =
  (withShopData = false, shopId?: Id, response?: EventAnswer) =>
  async (dispatch: Dispatch): Promise<void> => {
    const fetchChallenges = response?.achievements?.length
      ? getExtension<Challenges>('tarvik.challenges')?.fetchChallenges
      : undefined
    const loads: unknown[] = [dispatch(find(CLIENT_BOUNTY_SCHEMA)), dispatch(find(CUSTOMER_RELATIONSHIP_SCHEMA))]
    if (fetchChallenges) loads.push(dispatch(fetchChallenges()))
    if (withShopData) loads.push(dispatch(shopRelationships()))
    if (withShopData && shopId !== undefined && shopId !== null) loads.push(dispatch(shopBounties(shopId)))
    await Promise.all(loads)
  }

const unwaited = (load: Promise<unknown>) => load.catch(error => console.log('The points could not be reloaded', kindOf(error)))

const filteredLists = [
  [getFilteredBountiesSource, fetchFilteredBounties],
  [getFilteredContestsSource, fetchFilteredContests],
] as const

/** Reloads the rewards and prize draws of lists with filters, if there are any. They are stored separately. */
const reloadFilteredLists = () => (dispatch: Dispatch, getState: () => State) => {
  for (const [read, fetch] of filteredLists) if (Object.keys(read(getState()) ?? {}).length) unwaited(dispatch(fetch()))
}

/**
 * Reloads all data that depend on the customer's points, in the background. Call it after each request that can change the
 * points, even if its response was lost. The returned promise resolves when the points and the rewards are loaded. Never rejects.
 */
export const reloadInBackground =
  (...options: Parameters<typeof performReload>) =>
  (dispatch: Dispatch, getState: () => State): Promise<unknown> => {
    const reload = unwaited(dispatch(performReload(...options)))
    // Reloads lists of rewards with filters, if there are any. `announceChange` reloads those of prize draws.
    if (Object.keys(getFilteredBountiesSource(getState()) ?? {}).length) unwaited(dispatch(fetchFilteredBounties()))
    dispatch(announceChange('points'))
    return reload
  }

/**
 * Returns whether a reward costs stamps or a shop's points, or still shows an old balance. The customer's general points don't
 * tell whether such a reward has changed.
 */
const hasOtherBalance = (state: State) => {
  const { points } = getCustomerRelationship(state)
  return getBounties(state).in_shop?.some(reward => typeof reward?.cr_points === 'number' && reward.cr_points !== points)
}

/** Returns whether a reward has another balance than before. New rewards don't count: each would make all customers reload. */
function haveBalancesChanged(before: BountyLists, after: BountyLists) {
  const balances = new Map(before.in_shop?.map(reward => [reward?.id, reward?.cr_points]))
  return after.in_shop?.some(reward => balances.has(reward?.id) && balances.get(reward?.id) !== reward?.cr_points)
}

/** Reloads the rewards. If their balances have changed, also reloads what else shows stamps or a shop's points. */
const lookForStamps =
  (before: BountyLists): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The open screen may reload the rewards itself.
    while (isBusy(getBounties(getState()))) await delay(0.2)
    const areOld = statusOf(getBounties(getState())).changedAt === statusOf(before).changedAt
    if (areOld && hasOtherBalance(getState())) await dispatch(fetchBounties())
    if (haveBalancesChanged(before, getBounties(getState()))) dispatch(announceChange('points'))
  }

/** Loads the points. If they have changed, also reloads all data that depend on them. Resolves with true if they have changed. */
const loadPoints: Thunk<Promise<boolean>> = async (dispatch, getState) => {
  const pointsOf = () => getCustomerRelationship(getState()).points
  const before = pointsOf()
  await dispatch(fetchCustomerRelationship())
  const haveChanged = pointsOf() !== before
  if (haveChanged) dispatch(reloadInBackground())
  return haveChanged
}

/**
 * Like `loadPoints`, but if the points haven't changed, also reloads lists with filters, and looks for new stamps: the rewards show
 * whether the customer has any. Rejects if the points can't be loaded.
 */
export const lookForPoints: Thunk<Promise<boolean>> = async (dispatch, getState) => {
  const rewards = getBounties(getState())
  const haveChanged = await dispatch(loadPoints)
  if (!haveChanged) {
    unwaited(dispatch(lookForStamps(rewards)))
    dispatch(reloadFilteredLists())
  }
  return haveChanged
}

/**
 * The customer's points, for components on configured screens. Pulling down such a screen then also updates the rewards of other
 * screens. Doesn't look for new stamps: each opened screen would load all rewards.
 */
export const pointsDependency = (dispatch: Dispatch): TreeDependency => ({
  name: 'fetchCustomerRelationship',
  func: () => dispatch(loadPoints),
})

/** If the customer has no number for their card yet, loads the profile again. New customers may get the number a little later. */
export const lookForCardNumber: Thunk<Promise<void>> = async (dispatch, getState) => {
  const user = getUser(getState())
  const hasCards = Boolean(getVrelSettings(getState(), 'loyalty-card')?.definition)
  if (hasCards && user && !user.customer_id) await dispatch(refreshProfile())
}
