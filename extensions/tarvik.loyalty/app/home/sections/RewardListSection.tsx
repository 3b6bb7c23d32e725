import { useSelector } from 'brivola.redux/app/state'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../../names'
import { fetchBounties, fetchFilteredBounties } from '../../requests/requests'
import { BountyList } from '../../rewards/lists/BountyList'
import { getBounties, getFilteredBountiesSource } from '../../state/selectors'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { ListCaption } from './ListCaption'

export function RewardListSection({ home, entryProps }: SectionProps) {
  const hasOwnTab = useSelector(state => hasScreen(state, ext('BountyListScreen')))
  if (!home.features.serverOrder && hasOwnTab) return null
  const { newBountyLayout } = home.screen
  const isFiltered = entryProps.filters?.length > 0
  return (
    <BountyList
      {...entryProps}
      fetchBounties={isFiltered ? fetchFilteredBounties : fetchBounties}
      getBounties={isFiltered ? getFilteredBountiesSource : getBounties}
      newBountyLayout={newBountyLayout}
      renderListHeaderComponent={() => <ListCaption text={t('loyaltyScreen.bountyCaption')} layout={newBountyLayout} />}
    />
  )
}
