import { platform } from '@app/device/platform'
import { useBusy } from '@app/framework'
import { type AnyProps, bindStyle, Divider, EmptyStateView, ListView, Screen, type Styled } from '@app/kit'
import type { AnyRecord } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback, useRef, useState } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { BottomSheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
import { BottomSheetSort } from 'tarvik.core-ui/app/bottomSheet/BottomSheetSort'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import type { SortSettings } from 'tarvik.core-ui/app/sort/sortValue'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { useProfileDefaults } from 'tarvik.vrelmont/app/lists/useFilter'
import { ext } from '../../names'
import { LazyVoucherBars } from '../../rewards/voucher/LazyVoucherBars'
import { assembleFilterKey } from '../../state/reducer'
import { t } from '../../texts'
import { GenericTree, useTreeLoading } from '../GenericTree'
import { ScreenLayer } from '../ScreenLayer'
import type { ConfiguredProps } from '../screenConfiguration'
import { withConfiguration } from '../withConfiguration'
import { ListButtons } from './ListButtons'
import { getUiComponent } from './listParts'
import { useListFilter, useListOrder } from './useListChoices'
import { useSourceList } from './useSourceList'

interface GenericListScreenProps extends ConfiguredProps {
  /** Names of the registered data source and row component, see `registries.ts`. */
  dataType?: string
  uiComponentName?: string
  pageSize?: number
  numColumns?: number
  /** Props that every row gets. */
  itemProps?: AnyProps
  onEndReachedThreshold?: number
  filters?: FilterItem[]
  sorting?: SortSettings
  showDivider?: boolean
  dataNotAvailableText?: string
  dataErrorText?: string
  /** Whether the tab that contains the list is selected. Undefined if the list isn't in a tab. */
  isActiveInTab?: boolean
}

const nothing: never[] = []
const noProps = {}
const FIRST_ROWS = 15
/** On Android, the shadow of the filter buttons would cover the end of the last row. */
const belowButtons = platform.os === 'android' ? { paddingBottom: 40 } : undefined

const ConfiguredList = bindStyle(ext('GenericListScreen'))<GenericListScreenProps>(props => {
  const {
    configurationKey,
    dataType,
    pageSize: limit = 15,
    numColumns = 1,
    showDivider,
    sorting,
    filters = nothing,
    style,
  } = props
  const isFocused = useIsFocused()
  const filter = useListFilter(filters)
  const order = useListOrder(configurationKey)
  const { canLoad, ...list } = useSourceList({
    dataType,
    dataKey: assembleFilterKey(filter.current, order.current),
    query: { limit, filter: filter.current, ordering: order.current },
    isVisible: props.isActiveInTab ?? isFocused,
  })
  const header = useHeaderTree(props)
  const renderRow = useRows(props, list)
  // The next page is loaded only after the customer has scrolled, even if the first page is short.
  const [hasScrolled, setScrolled] = useState(false)
  const heights = useRef({ rows: 0, window: 0 })
  const paging = useBusy()
  const loadMore = () => paging.run(list.next)

  const buttons = [
    filters.some(item => item.visible !== false) && {
      testID: 'genericList.filter',
      icon: 'filter',
      label: t('genericListScreen.filterButtonText'),
      isActive: filter.isActive,
      onPress: () => filter.sheet.current?.expand(),
    },
    sorting !== undefined && {
      testID: 'genericList.sort',
      icon: 'sort-ascending-letters',
      label: t('genericListScreen.sortButtonText'),
      isActive: order.isActive,
      onPress: () => order.sheet.current?.expand(),
    },
  ].filter(button => button !== false)

  const { isBusy, isError, isInitialized, hasMore } = list.status
  const isWaiting = isBusy || (canLoad && !isInitialized && !isError)
  const refresh = () => {
    list.refresh()
    header.fetchAll()
  }
  return (
    <ScreenLayer>
      <Screen testID={`genericListScreen.${configurationKey}`} style={style.screen}>
        <LazyVoucherBars />
        {buttons.length > 0 && <ListButtons buttons={buttons} style={style} />}
        <ListView
          key={`${dataType} ${numColumns}`}
          testID="genericList"
          list={list}
          renderRow={renderRow}
          loading={isWaiting || header.isLoading}
          onRefresh={refresh}
          onLoadMore={hasScrolled && hasMore ? loadMore : undefined}
          onScrollBeginDrag={() => {
            setScrolled(true)
            // If all rows fit into the window, the list never calls `onEndReached`, so the next page is loaded here.
            if (hasMore && !isBusy && heights.current.rows <= heights.current.window) loadMore()
          }}
          // Android reports no drag if the customer scrolls with a mouse wheel or a screen reader.
          onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
            if (nativeEvent.contentOffset.y > 0) setScrolled(true)
          }}
          onLayout={({ nativeEvent }: LayoutChangeEvent) => {
            heights.current.window = nativeEvent.layout.height
          }}
          onContentSizeChange={(_width: number, height: number) => {
            heights.current.rows = height
          }}
          onEndReachedThreshold={props.onEndReachedThreshold ?? 0.5}
          RefreshControl={RefreshControl}
          renderHeader={() => header.tree}
          emptyView={<EmptyView {...props} isError={isError} isFiltered={filter.isActive} onRetry={refresh} />}
          ItemSeparatorComponent={showDivider ? Line : undefined}
          numColumns={numColumns}
          initialListSize={FIRST_ROWS}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[style.contentContainerStyle, buttons.length > 0 && belowButtons]}
        />
        {filters.length > 0 && (
          <BottomSheet ref={filter.sheet} headerText={t('genericListScreen.filterWindowTitle')}>
            <GenericFilter
              filters={filters}
              onFilterChange={filter.change}
              autoChangeTrigger={false}
              loadingInProgress={isWaiting}
              style={style.bottomSheet}
            />
          </BottomSheet>
        )}
        {sorting !== undefined && (
          <BottomSheetSort
            ref={order.sheet}
            settings={sorting}
            value={order.pending}
            onSortChange={order.setPending}
            disableConfirmButton={!order.canConfirm}
            onConfirmPress={order.confirm}
            onResetPress={order.reset}
          />
        )}
      </Screen>
    </ScreenLayer>
  )
})

const Line = () => <Divider styleName="line" />

/** Returns the components that the client has configured above the rows, and their load status. */
function useHeaderTree({ componentsList, shortcut = noProps }: GenericListScreenProps) {
  const { handlers, ...loading } = useTreeLoading()
  const tree = componentsList?.length ? <GenericTree components={componentsList} shortcut={shortcut} {...handlers} /> : null
  return { tree, ...loading }
}

function useRows(
  { dataType, uiComponentName, itemProps = noProps, numColumns }: GenericListScreenProps,
  list: { items: AnyRecord[]; refresh: () => void },
) {
  const Item = getUiComponent(uiComponentName, dataType)
  const numberOfItems = list.items.length
  const { refresh } = list
  return useCallback(
    (item: AnyRecord, index: number) =>
      Item ? <Item {...{ numColumns, ...itemProps, item, index, numberOfItems }} fetchData={refresh} /> : null,
    [Item, itemProps, refresh, numberOfItems, numColumns],
  )
}

interface EmptyViewProps extends GenericListScreenProps, Styled<'tarvik.loyalty.GenericListScreen'> {
  isError: boolean
  isFiltered: boolean
  onRetry: () => void
}

function EmptyView({ isError, isFiltered, onRetry, style, ...props }: EmptyViewProps) {
  const { dataErrorText = t('genericListScreen.dataErrorText') } = props
  const { dataNotAvailableText = t('genericListScreen.dataNotAvailableText') } = props
  const emptyText = isFiltered ? t('genericListScreen.nothingChosenText') : dataNotAvailableText
  return isError ? (
    <LoadFailure testID="genericList.error" message={dataErrorText} onRetry={onRetry} style={style.emptyState} />
  ) : (
    <EmptyStateView testID="genericList.empty" icon="about" message={emptyText} style={style.emptyState} />
  )
}

const ListForCustomer = (props: GenericListScreenProps) => (
  <ConfiguredList key={useProfileDefaults(props.filters ?? nothing)} {...props} />
)

/** A list whose data, rows, filters and order the client has configured in the settings. */
export default withConfiguration<
  Partial<ScreenProps<AnyProps>> & { configurationKey?: string; shortcut?: AnyProps; isActiveInTab?: boolean }
>(ListForCustomer)
