import { Caption, SectionHeader, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../names'
import { ContestList } from '../rewards/lists/ContestList'
import { RewardList } from '../rewards/lists/RewardList'
import { fetchBounties, fetchFilteredBounties, fetchFilteredContests } from '../state/requests'
import { getBounties, getFilteredBountiesSource, getFilteredContestsSource } from '../state/selectors'
import { t } from '../texts'
import type { SectionProps } from './homeSettings'

/** A caption above a list of rewards or contests. If `layout` is "no", it has the older design. */
const ListCaption = ({ text, layout }: { text: string; layout: string }) =>
  layout === 'no' ? (
    <SectionHeader>{text}</SectionHeader>
  ) : (
    <View style={{ marginLeft: 24, marginTop: 20, marginBottom: 5 }}>
      <Caption>{text}</Caption>
    </View>
  )

export function RewardListSection({ home, entryProps }: SectionProps) {
  const hasOwnTab = useSelector(state => hasVisibleScreen(state, ext('BountyListScreen')))
  if (!home.features.serverOrder && hasOwnTab) return null
  const { newBountyLayout } = home.screen
  const isFiltered = entryProps.filters?.length > 0
  return (
    <RewardList
      {...entryProps}
      fetchBounties={isFiltered ? fetchFilteredBounties : fetchBounties}
      getBounties={isFiltered ? getFilteredBountiesSource : getBounties}
      newBountyLayout={newBountyLayout}
      renderListHeaderComponent={() => <ListCaption text={t('loyaltyScreen.bountyCaption')} layout={newBountyLayout} />}
    />
  )
}

export function ContestListSection({ home, entryProps }: SectionProps) {
  const hasOwnTab = useSelector(state => hasVisibleScreen(state, ext('ContestListScreen')))
  if (!home.features.serverOrder && hasOwnTab) return null
  const { newBountyLayout } = home.screen
  const isFiltered = entryProps.filters?.length > 0
  return (
    <ContestList
      {...entryProps}
      fetchContests={isFiltered ? fetchFilteredContests : fetchBounties}
      getContests={isFiltered ? getFilteredContestsSource : getBounties}
      newBountyLayout={newBountyLayout}
      renderListHeaderComponent={() => <ListCaption text={t('loyaltyScreen.contestCaption')} layout={newBountyLayout} />}
    />
  )
}
