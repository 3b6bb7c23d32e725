import type { AnyComponent } from '@app/kit'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { fetchFilteredBounties, fetchFilteredContests, fetchPurchasesFromActivityFeed } from '../../state/requests'
import { getFilteredActivityFeed, getFilteredBounties, getFilteredContests } from '../../state/selectors'
import { dataSources, type ListDataSource, uiComponents } from '../registries'
import { RewardGridItem, RewardLargeListItem, RewardListItem } from '../rewards/rewardItems'
import { ActivityItem } from './ActivityItem'

const ownSources: Record<string, ListDataSource> = {
  REWARDS: { get: getFilteredBounties, fetch: query => fetchFilteredBounties({ ...query }), usualComponent: 'RewardListItem' },
  SWEEPSTAKES: {
    get: getFilteredContests,
    fetch: query => fetchFilteredContests({ ...query }),
    usualComponent: 'RewardLargeListItem',
  },
  FILTERED_ACTIVITIES: {
    get: getFilteredActivityFeed,
    fetch: query => fetchPurchasesFromActivityFeed({ ...query }),
    usualComponent: 'ActivityItem',
  },
}
const ownComponents = { RewardListItem, RewardGridItem, RewardLargeListItem, ActivityItem }

// `??=` keeps entries that another extension has registered under the same name.
for (const [name, source] of Object.entries(ownSources)) dataSources[name] ??= source
for (const [name, component] of Object.entries(ownComponents)) uiComponents[name] ??= component

const nothing: never[] = []
type Source = Omit<ListDataSource, 'fetch'> & Partial<ListDataSource>
/** Used if the list's data source belongs to an extension that is missing in this build. The list stays empty. */
const noSource: Source = { get: () => nothing }

export const getDataSource = (dataType = ''): Source => dataSources[dataType] ?? noSource

/** Returns the component that draws a list's rows. For an unknown name, returns the usual one for this type of data. */
export function getUiComponent(name = '', dataType?: string): AnyComponent | undefined {
  const { usualComponent = '' } = getDataSource(dataType)
  if (!uiComponents[name] && usualComponent)
    warnDevelopers(`A list of ${dataType} has no uiComponentName "${name}": "${usualComponent}" draws it.`)
  return uiComponents[name] ?? uiComponents[usualComponent]
}
