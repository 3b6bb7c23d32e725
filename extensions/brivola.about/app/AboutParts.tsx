import { showAlert } from '@app/device/alert'
import { openMap, openUrl } from '@app/device/links'
import { Button, Caption, Divider, Icon, Screen, SectionHeader, Subtitle, Text, TouchableOpacity, View } from '@app/kit'
import { InlineMap } from 'brivola.application/app/maps/InlineMap'
import { MapView } from 'brivola.application/app/maps/MapView'
import { t as appText } from 'brivola.application/app/texts'
import { t } from 'brivola.cms/app/texts'
import { HeaderIconButton } from 'brivola.navigation/app/header/headerParts'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { openURL } from 'brivola.web-view/app/openURL'
import { useLayoutEffect } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import type { About } from './AboutScreen'
import { ext } from './names'

type Marker = { latitude: number; longitude: number; title?: string }

const around = ({ latitude, longitude }: Marker) => ({ latitude, longitude, latitudeDelta: 0.03, longitudeDelta: 0.03 })

function markerOf({ location }: About): Marker | undefined {
  const [latitude, longitude] = [location?.latitude, location?.longitude].map(value => Number.parseFloat(value ?? ''))
  return Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { latitude: latitude!, longitude: longitude!, title: location?.formattedAddress }
    : undefined
}

export function PlaceOnMap({ about }: { about: About }) {
  const marker = markerOf(about)
  if (!marker) return null
  return (
    <>
      <SectionHeader>{t('mapTitle')}</SectionHeader>
      <TouchableOpacity
        testID="about.map"
        accessibilityRole="button"
        accessibilityLabel={`${t('navBarMapViewButton')}: ${marker.title ?? about.name ?? ''}`}
        onPress={() => navigateTo(ext('MapScreen'), { marker, title: about.name })}
      >
        <View pointerEvents="none">
          <InlineMap styleName="medium-tall" markers={[marker]} selectedMarker={marker} initialRegion={around(marker)} />
        </View>
        <View styleName="md-gutter" style={{ alignItems: 'center' }}>
          <Subtitle>{about.name}</Subtitle>
          <Caption>{marker.title}</Caption>
        </View>
      </TouchableOpacity>
    </>
  )
}

/** The client's place on a map of its own, and the way there. */
export function MapScreen({ navigation, route }: ScreenProps<{ marker?: Marker }>) {
  const { marker, title } = getRouteParams<{ marker?: Marker }>({ route })
  useLayoutEffect(() => {
    const showWay = () => marker && openMap({ ...marker, label: marker.title ?? '' })
    navigation.setOptions({
      ...composeNavigationStyles(['noBorder']),
      title,
      headerRight: (props: object) => (
        <HeaderIconButton {...props} iconName="directions" accessibilityLabel={t('directionsButton')} onPress={showWay} />
      ),
    })
  }, [navigation, marker, title])
  if (!marker) return <Screen />
  return (
    <Screen testID="screen.aboutMap">
      <MapView markers={[marker]} selectedMarker={marker} initialRegion={around(marker)} style={{ flex: 1 }} />
    </Screen>
  )
}

export function OpeningHours({ htmlContent }: { htmlContent?: string }) {
  if (!htmlContent) return null
  return (
    <>
      <SectionHeader>{t('openHours')}</SectionHeader>
      <VrelHtml html={htmlContent} />
      <Divider />
    </>
  )
}

/** Leaves the app for a call or a mail. */
async function openOutside(url: string) {
  if (await openUrl(url).catch(() => false)) return
  showAlert(appText('errorTitle'), appText('preview.unsupportedActionMessage'), [{ text: 'OK' }])
}

const row = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 15, gap: 8 }

export function FooterButtons({ about }: { about: About }) {
  const { web, phone, mail, twitter, linkedin, facebook, instagram } = about
  const buttons = [
    { icon: 'web', url: web, title: t('websiteButton') },
    { icon: 'call', url: phone && `tel:${phone}`, title: t('phoneButton'), isOutside: true },
    { icon: 'tweet', url: twitter, title: 'Twitter' },
    { icon: 'email', url: mail && `mailto:${mail}`, title: t('emailButton'), isOutside: true },
    { icon: 'linkedin', url: linkedin, title: 'LinkedIn' },
    { icon: 'facebook', url: facebook, title: 'Facebook' },
    { icon: 'instagram', url: instagram, title: 'Instagram' },
  ]
  return (
    <View style={row}>
      {buttons.map(({ icon, url, title, isOutside }) =>
        url ? (
          <Button
            key={icon}
            styleName="stacked clear tight"
            testID={`about.${icon}`}
            accessibilityLabel={title}
            onPress={() => (isOutside ? void openOutside(url) : openURL(url, title))}
          >
            <Icon name={icon} />
            <Text>{title}</Text>
          </Button>
        ) : null,
      )}
    </View>
  )
}
