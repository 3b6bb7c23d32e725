import { bindStyle, EmptyStateView, Screen } from '@app/kit'
import { anyRecord, cachedReader, flag, listOf, type Reader, recordOf, text } from '@app/settings/readers'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { ext } from '../../names'
import { fetchBounties, fetchFilteredContests } from '../../state/requests'
import { getBounties, getFilteredContestsSource } from '../../state/selectors'
import { t } from '../../texts'
import { ContestList } from './ContestList'
import { ScreenCaption } from './ListHeader'

const readListProps = cachedReader(
  'contestListScreen',
  recordOf({
    filters: listOf(anyRecord as Reader<FilterItem>),
    filterSettings: anyRecord,
    categoryName: text,
    isFilterCollapsed: flag,
    newBountyLayout: text,
  }),
)

/** Lists the contests. The client's settings can restrict the list to a category, and add filters. */
export const ContestListScreen = bindStyle(ext('ContestListScreen'))(() => {
  const listProps = readListProps(useSelector(state => getPropsFromSettings(state, 'contestListScreen')))
  const isFiltered = Boolean(listProps?.filters?.length)
  return (
    <Screen testID="screen.contestList">
      <ContestList
        {...listProps}
        fetchContests={isFiltered ? fetchFilteredContests : fetchBounties}
        getContests={isFiltered ? getFilteredContestsSource : getBounties}
        renderListHeaderComponent={renderCaption}
        renderNoContestsComponent={renderEmpty}
        scrollEnabled
      />
    </Screen>
  )
})

const renderCaption = () => <ContestCaption />
const renderEmpty = () => <EmptyStateView icon="error" message={t('contestListScreen.noContestsMessage')} />

function ContestCaption() {
  const explanation = useSelector(state => getVrelSettings(state, 'loyalty')?.contest_list_screen_explanation)
  return <ScreenCaption text={t('contestListScreen.contestCaption')} explanation={explanation} />
}

export default ContestListScreen
