import { bindStyle, EmptyStateView, Screen } from '@app/kit'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { ext } from '../../names'
import { fetchBounties, fetchFilteredContests } from '../../state/requests'
import { getBounties, getFilteredContestsSource } from '../../state/selectors'
import { t } from '../../texts'
import { ContestList } from './ContestList'
import { ScreenCaption } from './ListHeader'

/** All contests. The client's settings may give the list a category, filters, or another look. */
export const ContestListScreen = bindStyle(ext('ContestListScreen'))(() => {
  const listProps = useSelector(state => getPropsFromSettings(state, 'contestListScreen'))
  const isFiltered = listProps?.filters?.length > 0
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
