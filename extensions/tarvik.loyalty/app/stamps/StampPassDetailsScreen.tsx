import { afterInteractions } from '@app/device/after-interactions'
import { hasExtension } from '@app/framework'
import { Screen, ScrollView, Spinner, Text, Title, View, variable } from '@app/kit'
import { useQuery } from '@tanstack/react-query'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { showCongratsModal } from '../congrats/showCongratsModal'
import { ext, LOYALTY_QUERY_KEYS } from '../names'
import { fetchPointPoolById } from '../points/fetchPointPoolById'
import type { EventAnswer } from '../records'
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
      {show_checkin_button && <CheckinButton onCheckedIn={onStamped} />}
      <PointPoolImage points={points} images={pass.images ?? []} width={width - 2 * variable('mediumGutter')} />
    </View>
  )
}

const below = { marginBottom: 16 }

/** A button that checks the customer in at a shop that has beacons. Needs an optional extension. */
function CheckinButton({ onCheckedIn }: { onCheckedIn: () => void }) {
  const dispatch = useDispatch()
  const [isInstalled] = useState(() => hasExtension('tarvik.ibeacon'))
  if (!isInstalled) return null
  function checkIn() {
    const onCheckinDone = (responseJson: EventAnswer) => {
      const locationIdentifier = { checkin_id: responseJson.checkin_id }
      dispatch(showCongratsModal({ responseJson, locationIdentifier, shop: responseJson.shop, onCongratsDone: () => undefined }))
      onCheckedIn()
    }
    const params = { onCheckinDone, onCheckinCancelled: () => undefined }
    NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, 'tarvik.ibeacon.CheckinScreen')
  }
  return (
    <VrelButton testID="button.checkin" iconName="checkin" defaultIcon="my-location" viewStyle={below} onPress={checkIn}>
      {t('stampPassDetailsScreen.checkinButtonText')}
    </VrelButton>
  )
}
