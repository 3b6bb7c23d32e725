import { bindStyle, EmptyStateView, Screen } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { type FilterDefinition, parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { useFilterButton } from 'tarvik.vrelmont/app/lists/useFilterButton'
import { ext } from '../../names'
import { fetchBounties, fetchFilteredBounties } from '../../state/requests'
import { getBounties, getFilteredBountiesSource } from '../../state/selectors'
import { t } from '../../texts'
import { LazyVoucherBars } from '../voucher/LazyVoucherBars'
import { ScreenCaption } from './ListHeader'
import { RewardList } from './RewardList'

const noFilter: FilterDefinition = { filters: [], settings: {} }

/** Lists all rewards. The settings of the screen's shortcut can restrict the list to a category, and add filters. */
export const RewardListScreen = bindStyle(ext('BountyListScreen'))<ScreenProps>(props => {
  const [{ categoryName = '', filterDefinition }] = useState(() => getRouteParams(props).shortcut?.settings ?? {})
  const [{ filters, settings }] = useState(() => parseFilterDefinition(filterDefinition) ?? noFilter)
  const isFiltered = filters.length > 0
  const { isFilterCollapsed, toggleFilter } = useFilterButton(props.navigation, {
    hasFilters: isFiltered,
    text: t('bountyListScreen.navbarFilterItemText'),
  })
  return (
    <Screen testID="screen.bountyList">
      <LazyVoucherBars />
      <RewardList
        {...{ categoryName, filters, isFilterCollapsed, toggleFilter }}
        filterSettings={settings}
        fetchBounties={isFiltered ? fetchFilteredBounties : fetchBounties}
        getBounties={isFiltered ? getFilteredBountiesSource : getBounties}
        renderListHeaderComponent={renderCaption}
        renderNoBountiesComponent={renderEmpty}
        scrollEnabled
      />
    </Screen>
  )
})

const renderCaption = () => <RewardCaption />
const renderEmpty = () => <EmptyStateView icon="error" message={t('bountyListScreen.noBountiesMessage')} />

function RewardCaption() {
  const explanation = useSelector(state => getVrelSettings(state, 'loyalty')?.bounty_list_screen_explanation)
  return <ScreenCaption text={t('bountyListScreen.bountyCaption')} explanation={explanation} />
}

export default RewardListScreen
