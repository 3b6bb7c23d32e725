import { openUrl } from '@app/device/links'
import { Button, Divider, Icon, Row, SectionHeader, Subtitle, Text, Tile, TouchableOpacity, View } from '@app/kit'
import { type Id, type State, useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { MapLink } from 'brivola.application/app/maps/InlineMap'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { openURL } from 'brivola.web-view/app/openURL'
import type { ReactNode } from 'react'
import { RewardList } from 'tarvik.loyalty/app/components'
import { fetchShopBounties } from 'tarvik.loyalty/app/state/requests'
import { getFetchedShopBounties } from 'tarvik.loyalty/app/state/selectors'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { openPhoneLink } from 'tarvik.vrelmont/app/links/openScreen'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { createMarkerFromPlace } from '../map/markers'
import { ext } from '../names'
import { weekLines } from '../openingHours'
import type { Place } from '../places'
import { t } from '../texts'
import { openMapLink } from './openMapLink'

export const RsvpButton = ({ place }: { place: Place }) =>
  place.rsvpLink ? (
    <View styleName="horizontal h-center md-gutter">
      <Button testID="placeDetails.rsvp" onPress={() => openURL(place.rsvpLink!, place.name)}>
        <Text>{t('rsvpButton')}</Text>
      </Button>
    </View>
  ) : null

const hasText = (html?: string | null): html is string => Boolean(html?.replace(/<\/?[^>]+(>|$)/g, '').trim())

export const Description = ({ place, backgroundColor }: { place: Place; backgroundColor?: string }) =>
  hasText(place.description) ? (
    <View style={{ backgroundColor }}>
      <VrelHtml html={place.description} />
      <Divider styleName="line" />
    </View>
  ) : null

/** Lists the rewards that can be redeemed at this place. */
export function ShopRewards({ shopId }: { shopId: Id }) {
  const { items, status, refresh } = useResourceList(state => state['tarvik.loyalty'].shopBountiesCollection, {
    key: shopId,
    load: () => fetchShopBounties(shopId),
  })
  const hasFailed = status.isError && !items.length
  const header = (items.length > 0 || hasFailed) && (
    <>
      <SectionHeader>{t('placeDetails.bountyCaption')}</SectionHeader>
      {hasFailed && <LoadFailure isPart isLoading={status.isBusy} onRetry={refresh} />}
    </>
  )
  return (
    <RewardList
      shopId={shopId}
      getBounties={(state: State) => getFetchedShopBounties(state, shopId)}
      renderListHeaderComponent={header}
    />
  )
}

export function OpeningTimes({ place }: { place: Place }) {
  const hours = place.opening_hours ?? {}
  // Re-renders after midnight, because the line with today's opening hours is marked.
  useTicking(() => new Date().getDay())
  const lines = weekLines(hours, new Date())
  if (!lines.length && !hours.text) return null
  return (
    <Tile testID="placeDetails.openingHours">
      <SectionHeader>{t('openHours')}</SectionHeader>
      <View styleName="md-gutter">
        {lines.map(({ text, isToday }) => (
          <Text key={text} styleName={isToday ? 'bold-font' : undefined}>
            {text}
          </Text>
        ))}
        {Boolean(hours.text) && <Text style={{ marginTop: lines.length ? 12 : 0 }}>{hours.text}</Text>}
      </View>
    </Tile>
  )
}

interface PlaceMapProps {
  place: Place
  renderSelectedMarkerView?: (placeId: Id) => ReactNode
}

export function PlaceMap({ place, renderSelectedMarkerView }: PlaceMapProps) {
  return (
    <MapLink
      testID="placeDetails.map"
      label={t('navBarMapViewButton')}
      marker={createMarkerFromPlace(place)}
      onPress={() => navigateTo(ext('SinglePlaceMap'), { place, title: place.name, renderSelectedMarkerView })}
    />
  )
}

interface LinkRowProps {
  value?: string
  caption: string
  icon: string
  testID?: string
  textStyle?: object
  onPress: () => void
}

const LinkRow = ({ value, caption, icon, testID, textStyle, onPress }: LinkRowProps) =>
  value ? (
    <TouchableOpacity testID={testID} accessibilityRole="button" accessibilityLabel={`${caption} ${value}`} onPress={onPress}>
      <Divider styleName="line" />
      <Row>
        <Icon name={icon} />
        <View styleName="vertical stretch" style={{ flex: 1, marginLeft: 15 }}>
          <Subtitle>{caption}</Subtitle>
          <Text numberOfLines={1} style={textStyle}>
            {value}
          </Text>
        </View>
        <Icon name="right-arrow" />
      </Row>
      <Divider styleName="line" />
    </TouchableOpacity>
  ) : null

/** Buttons that open the place's website, directions, mail and phone. */
export function PlaceLinks({ place, hasTestIds = true, textStyle }: { place: Place; hasTestIds?: boolean; textStyle?: object }) {
  const { homepage = '', email = '', phone_number: phone = '', name } = place
  const row = (id: string) => ({ testID: hasTestIds ? `item.${id}` : undefined, textStyle })
  return (
    <>
      <LinkRow
        {...row('website')}
        value={homepage}
        caption={t('websiteButton')}
        icon="web"
        onPress={() => openURL(homepage, name)}
      />
      <LinkRow
        {...row('location')}
        value={getFormattedAddress(place.address)}
        caption={t('directionsButton')}
        icon="pin"
        onPress={() => openMapLink(place)}
      />
      <LinkRow
        {...row('email')}
        value={email}
        caption={t('emailButton')}
        icon="email"
        onPress={() => void openUrl(`mailto:${email}`)}
      />
      <LinkRow {...row('phone')} value={phone} caption={t('phoneButton')} icon="call" onPress={() => void openPhoneLink(phone)} />
    </>
  )
}
