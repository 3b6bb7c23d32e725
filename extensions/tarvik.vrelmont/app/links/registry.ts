import { kindOf, type ResourceCall, type Thunk } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'

export const REFRESHABLE_RESOURCES = Object.freeze({
  CUSTOMER_RELATIONSHIP: 'customerRelationship',
  USER_PROFILE: 'userProfile',
  POINTS: 'points',
})

/** Groups of resources that the server can ask the app to reload together. */
const groups: Record<string, string[]> = {
  user: [REFRESHABLE_RESOURCES.CUSTOMER_RELATIONSHIP, REFRESHABLE_RESOURCES.USER_PROFILE],
}

const refreshers = new Map<string, () => ResourceCall | Thunk>()

/** Registers the function that reloads a resource, and replaces an earlier one. */
export function registeForResourceRefresing(resource: string, createThunk: () => ResourceCall | Thunk) {
  refreshers.set(resource, createThunk)
}

/** Reloads a resource. Has no effect if no extension in this build has registered it. */
export function refreshResource(resource: string) {
  const createThunk = refreshers.get(resource)
  if (createThunk) getStore().dispatch(createThunk())
}

export function refreshResources(names?: string[]) {
  try {
    const resources = (names ?? []).flatMap(name => (Object.hasOwn(groups, name) ? groups[name]! : []))
    resources.forEach(refreshResource)
  } catch (error) {
    console.warn('Error refreshing resources triggered by push notification', kindOf(error))
  }
}

let bountyDetailScreen = 'tarvik.loyalty.BountyDetailsScreen'
let contestDetailScreen = 'tarvik.loyalty.ContestDetailScreen'

export const getBountyDetailScreen = () => bountyDetailScreen
export const getContestDetailScreen = () => contestDetailScreen

export function setBountyDetailScreen(screen: string) {
  bountyDetailScreen = screen
}
export function setContestDetailScreen(screen: string) {
  contestDetailScreen = screen
}
