import { openUrl } from '@app/device/links'
import { Button, Caption, Divider, Icon, SectionHeader, Subtitle, Text, View } from '@app/kit'
import { MapLink } from 'brivola.application/app/maps/InlineMap'
import { readPosition } from 'brivola.application/app/maps/positions'
import { t } from 'brivola.cms/app/texts'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { openURL } from 'brivola.web-view/app/openURL'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import type { About } from './AboutScreen'
import { ext } from './names'

/** The height and width of the map, in degrees. */
const area = { latitudeDelta: 0.03, longitudeDelta: 0.03 }

export function PlaceOnMap({ about }: { about: About }) {
  const { latitude, longitude, formattedAddress: title } = about.location ?? {}
  const position = readPosition(latitude, longitude)
  if (!position && !title) return null
  const marker = position && { ...position, ...area, title }
  return (
    <>
      <SectionHeader>{t('mapTitle')}</SectionHeader>
      <MapLink testID="about.map" marker={marker} onPress={() => navigateTo(ext('MapScreen'), { marker, title: about.name })}>
        <View styleName="md-gutter" style={{ alignItems: 'center' }}>
          <Subtitle>{about.name}</Subtitle>
          <Caption>{title}</Caption>
        </View>
      </MapLink>
    </>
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
            onPress={() => {
              if (isOutside) void openUrl(url)
              else openURL(url, title)
            }}
          >
            <Icon name={icon} />
            <Text>{title}</Text>
          </Button>
        ) : null,
      )}
    </View>
  )
}
