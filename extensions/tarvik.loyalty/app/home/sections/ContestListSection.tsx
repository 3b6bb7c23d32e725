/*
 * Shows the contests on the home, either all bounties or a filtered selection. The caption and the
 * list get the same layout setting, so they match.
 */
import { useSelector } from 'brivola.redux/app/state'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../../names'
import { fetchBounties, fetchFilteredContests } from '../../requests/requests'
import { ContestList } from '../../rewards/lists/ContestList'
import { getBounties, getFilteredContestsSource } from '../../state/selectors'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { ListCaption } from './ListCaption'

export function ContestListSection({ home, entryProps }: SectionProps) {
  const hasOwnTab = useSelector(state => hasScreen(state, ext('ContestListScreen')))
  // A contest tab of its own makes this list redundant, unless the server's order asks for the
  // section explicitly.
  if (!home.features.serverOrder && hasOwnTab) return null
  const { newBountyLayout } = home.screen
  // Without filters the comparison is undefined > 0, which is false. Request and selector must
  // switch together, or the list would read a source that its request does not fill.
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
