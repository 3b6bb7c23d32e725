import { bindStyle, EmptyStateView, readableOn, Screen, Spinner, type StyleOf, variable } from '@app/kit'
import { type State, type Thunk, useOnChange, useResourceList } from '@app/resources'
import { selectScreenConfig } from '@app/settings/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { Tabs } from 'tarvik.core-ui/app/tabs/Tabs'
import { ext } from '../../names'
import type { PromoCodeRecord } from '../../records'
import { fetchActivatedPromoBounties, fetchFetchedPromoBounties } from '../../state/requests'
import { getActivatedPromoBounties, getFetchedPromoBounties } from '../../state/selectors'
import { t } from '../../texts'
import { LazyVoucherBars } from '../voucher/LazyVoucherBars'
import { type CodeList, PromoCodeGrid } from './PromoCodeGrid'
import { PromoModal } from './PromoModal'

function useCodeList(select: (state: State) => PromoCodeRecord[], load: () => Thunk) {
  const { items, status } = useResourceList<PromoCodeRecord>(select, { load })
  const { isInitialized, isBusy } = status
  return { items, isInitialized, isLoading: isBusy || !isInitialized, hasFailed: status.isError && !items.length }
}

function usePromoCodes() {
  const dispatch = useDispatch()
  const reload = useCallback(() => {
    dispatch(fetchFetchedPromoBounties())
    dispatch(fetchActivatedPromoBounties())
  }, [dispatch])
  useEffect(reload, [reload])
  useOnChange('language', reload)
  // In a tab, the screen stays open for days. Meanwhile, the customer may have got new codes, or used some at the till.
  useOnReturn(reload)
  const activated = useCodeList(getActivatedPromoBounties, fetchActivatedPromoBounties)
  const fetched = useCodeList(getFetchedPromoBounties, fetchFetchedPromoBounties)
  const isEmpty = !activated.items.length && !fetched.items.length
  // The customer may be at the till, with a slow connection. So their codes stay visible while they load again.
  const isFirstLoad = !activated.isInitialized || !fetched.isInitialized
  const isLoading = isFirstLoad || (isEmpty && (activated.isLoading || fetched.isLoading))
  return { activated, fetched, isEmpty, isLoading, reload }
}

interface PromoCodeListParams {
  /** The tab that is open at first. By default, it is the one with the activated codes. */
  tab?: 'fetched'
  /** Codes to open at once. That works even if the lists can't be loaded. */
  codes?: PromoCodeRecord
}

/** Lists the customer's promo codes. They come from rewards that were activated, or redeemed. */
export const PromoCodeListScreen = bindStyle(ext('PromoCodeListScreen'))<ScreenProps<PromoCodeListParams>>(props => {
  const { style } = props
  const { activated, fetched, isEmpty, isLoading, reload } = usePromoCodes()
  const { tab: firstTab, codes } = getRouteParams(props)
  const [tab, setTab] = useState(firstTab === 'fetched' ? 1 : 0)
  const [opened, setOpened] = useState<PromoCodeRecord>()
  // An effect, because the screen may already be open, for example in a tab.
  useEffect(() => setOpened(codes), [codes])
  const showTabBar = useSelector(state => selectScreenConfig(state, 'PromoCodeListScreen')?.showTabBar)
  // If the activated codes couldn't be loaded, their tab is needed to show the error.
  const hasTabs = showTabBar ?? (activated.items.length > 0 || (activated.hasFailed && !isEmpty))
  const hasFailed = activated.hasFailed || fetched.hasFailed

  function content() {
    if (isLoading) return <Spinner styleName="xl-gutter-top" />
    if (hasTabs) return <TwoLists {...{ activated, fetched, tab, setTab, style }} onOpen={setOpened} onRefresh={reload} />
    if (!isEmpty) return <PromoCodeGrid list={fetched} onOpen={setOpened} onRefresh={reload} />
    if (hasFailed) return <LoadFailure testID="promoCodes.error" onRetry={reload} />
    return <EmptyStateView icon="error" message={t('promoCodeListScreen.noPromoBounties')} />
  }
  return (
    <Screen testID="screen.promoCodeList" style={{ backgroundColor: style.tabBackgroundColor }}>
      <LazyVoucherBars />
      {content()}
      {opened && <PromoModal fetchedBounty={opened} onFinishPressed={() => setOpened(undefined)} />}
    </Screen>
  )
})

interface TwoListsProps {
  activated: CodeList
  fetched: CodeList
  tab: number
  setTab: (tab: number) => void
  onOpen: (record: PromoCodeRecord) => void
  onRefresh: () => void
  style: StyleOf<'tarvik.loyalty.PromoCodeListScreen'>
}

const createPages = () => [
  { key: 'activated', title: t('promoCodeListScreen.tabNameActivated'), testID: 'tabBar.item.activated' },
  { key: 'fetched', title: t('promoCodeListScreen.tabNameFetched'), testID: 'tabBar.item.fetched' },
]

function TwoLists({ activated, fetched, tab, setTab, onOpen, onRefresh, style }: TwoListsProps) {
  const barStyle = {
    container: { backgroundColor: style.tabBackgroundColor },
    activeColor: style.tabActiveColor,
    inactiveColor: readableOn(style.tabBackgroundColor, style.inactiveColor, variable('text.color')),
    indicator: { backgroundColor: style.tabActiveColor },
    label: { fontSize: style.fontSize },
  }
  return (
    <Tabs
      pages={createPages()}
      index={tab}
      onIndexChange={setTab}
      barStyle={barStyle}
      renderPage={({ key }) =>
        key === 'activated' ? (
          <PromoCodeGrid
            list={activated}
            emptyText={t('promoCodeListScreen.noPromoBountiesActive')}
            onOpen={onOpen}
            onRefresh={onRefresh}
          />
        ) : (
          <PromoCodeGrid
            list={fetched}
            emptyText={t('promoCodeListScreen.noPromoBountiesRedeemed')}
            onOpen={onOpen}
            onRefresh={onRefresh}
          />
        )
      }
    />
  )
}

export default PromoCodeListScreen
