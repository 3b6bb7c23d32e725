/*
 * Renders three banner swipers fed from the same slides, three buttons that each raise a different
 * toast, and a short list that can be pulled to refresh. The slides are built once when the module
 * loads, so the component itself only picks texts and holds the refreshing flag. Pulling the list
 * sets that flag and a timer clears it; no data is fetched in between.
 */
import { List, Text, View } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ListFooterIndicator, RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { useToastMessage } from 'tarvik.vrelmont/app/dialogs/useToastMessage'
import { StoredBannerSwiper } from 'tarvik.vrelmont/app/slides/BannerSwiper'
import { useText } from '../texts'

/**
 * Built at import time, so getBuildConfig() must already be able to return the settings when this
 * module is first loaded. For id 2 the slide gets order 2 and an image path that ends in
 * /media/banner-2.jpg.
 */
const slides = [1, 2, 3].map(id => ({
  id,
  order: id,
  image: `${getBuildConfig().serverApiEndpoint}/media/banner-${id}.jpg`,
  action: {},
}))
const banner = { key: 'sample', dimensions: { width: 1200, height: 600 }, slides }

export function Banners() {
  const text = useText()
  const [isRefreshing, setRefreshing] = useState(false)
  const { showInfoToast, showSuccessToast, showErrorToast } = useToastMessage()
  function refresh() {
    setRefreshing(true)
    // The flag goes back to RefreshControl as refreshing, so the list counts as refreshing for 1.5
    // seconds after the pull.
    setTimeout(() => setRefreshing(false), 1500)
  }
  return (
    <View style={{ gap: 20 }}>
      <StoredBannerSwiper bannerData={banner} horizontalOffset={15} />
      <StoredBannerSwiper bannerData={{ slides }} horizontalOffset={15} showPaginationUnderSlides />
      <View style={{ marginHorizontal: -15 }}>
        <StoredBannerSwiper bannerData={banner} fullWidthMode slideWrapperOffset={15} />
      </View>
      <VrelButton onPress={() => showSuccessToast({ title: text('Punkte gutgeschrieben', 'Points added') })}>
        <Text>{text('Meldung zeigen', 'Show a message')}</Text>
      </VrelButton>
      <VrelButton
        styleName="general md-vrel-button secondary"
        onPress={() => showInfoToast({ title: text('Heute schließen wir um 16 Uhr', 'Today we close at 4 pm') })}
      >
        <Text>{text('Hinweis zeigen', 'Show a note')}</Text>
      </VrelButton>
      <VrelButton
        styleName="general md-vrel-button secondary"
        onPress={() =>
          showErrorToast({
            title: text('Keine Verbindung', 'No connection'),
            message: text('Versuche es bitte noch einmal.', 'Please try again.'),
          })
        }
      >
        <Text>{text('Fehler zeigen', 'Show an error')}</Text>
      </VrelButton>
      <List
        style={{ height: 140 }}
        data={['Espresso', 'Cappuccino']}
        renderItem={({ item }: { item: string }) => <Text style={{ padding: 12 }}>{item}</Text>}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        ListFooterComponent={<ListFooterIndicator isLoading />}
      />
    </View>
  )
}
