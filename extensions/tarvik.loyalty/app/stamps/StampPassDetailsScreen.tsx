import { afterInteractions } from '@app/device/after-interactions'
import { hasExtension } from '@app/framework'
import { Screen, ScrollView, Spinner, Text, Title, View, variable } from '@app/kit'
import { useQuery } from '@tanstack/react-query'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { ext, LOYALTY_QUERY_KEYS } from '../names'
import { checkinIBeacon } from '../points/checkinIBeacon'
import { fetchPointPoolById } from '../points/fetchPointPoolById'
import { t } from '../texts'
import { PointPoolImage, type PointPoolPicture } from './PointPoolImage'

interface StampPass {
  name?: string
  /** How many stamps the customer has collected. */
  points?: number
  images?: PointPoolPicture[]
  metadata?: { description?: string; hide_scan_button?: boolean; show_checkin_button?: boolean }
}

const useStampPass = (key?: string) =>
  useQuery<StampPass>({
    queryKey: [LOYALTY_QUERY_KEYS.POINT_POOL, key],
    queryFn: () => fetchPointPoolById(key),
  })

/** Shows a stamp card, with buttons to get the next stamp. Its key is a menu entry's setting, or in the props of a button or link. */
export default function StampPassDetailsScreen(props: ScreenProps<{ stampPassKey?: string }>) {
  const { shortcut, stampPassKey = shortcut?.settings?.stampPassKey } = getRouteParams(props)
  const { data, isLoading, isFetching, isError, refetch } = useStampPass(stampPassKey)
  const refresh = () => void refetch()
  // After a scan, the card may already be reloading. `cancelRefetch: false` waits for that request instead of repeating it.
  const refreshLater = () => void afterInteractions(() => refetch({ cancelRefetch: false }))
  // Meanwhile, the staff may have added a stamp.
  useOnReturn(refreshLater)
  return (
    <Screen testID="screen.stampPass">
      <ScrollView testID="scrollView" refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}>
        {isLoading && <Spinner styleName="xl-gutter-top" />}
        {isError && (
          <LoadFailure
            isPart={data !== undefined}
            message={t('stampPassDetailsScreen.errorMessage')}
            isLoading={isFetching}
            onRetry={refresh}
          />
        )}
        {data && <Pass pass={data} onStamped={refreshLater} />}
      </ScrollView>
    </Screen>
  )
}

function Pass({ pass, onStamped }: { pass: StampPass; onStamped: () => void }) {
  const dispatch = useDispatch()
  const { width } = useWindowDimensions()
  const { description, hide_scan_button, show_checkin_button } = pass.metadata ?? {}
  const points = pass.points ?? 0
  return (
    <View styleName="md-gutter h-center">
      <Title accessibilityRole="header" styleName="h-center">
        {pass.name}
      </Title>
      {Boolean(description) && <Text styleName="h-center md-gutter-top">{description}</Text>}
      <Text testID="stampPass.stamps" styleName="h-center md-gutter-vertical">
        {t('stampPassDetailsScreen.collectedStamps', { count: points, stamps: points })}
      </Text>
      {!hide_scan_button && (
        <VrelButton
          testID="button.scan"
          iconName="invoice_rksv_scan"
          defaultIcon="take-a-photo"
          viewStyle={below}
          onPress={() => navigateTo(ext('StampPassScanScreen'), { onDone: onStamped })}
        >
          {t('stampPassDetailsScreen.scanButtonText')}
        </VrelButton>
      )}
      {show_checkin_button && hasExtension('tarvik.ibeacon') && (
        <VrelButton
          testID="button.checkin"
          iconName="checkin"
          defaultIcon="my-location"
          viewStyle={below}
          onPress={() => dispatch(checkinIBeacon(onStamped))}
        >
          {t('stampPassDetailsScreen.checkinButtonText')}
        </VrelButton>
      )}
      <PointPoolImage points={points} images={pass.images ?? []} width={width - 2 * variable('mediumGutter')} />
    </View>
  )
}

const below = { marginBottom: 16 }
