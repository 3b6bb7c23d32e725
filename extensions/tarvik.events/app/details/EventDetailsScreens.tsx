import {
  bindStyle,
  Divider,
  EmptyStateView,
  Icon,
  Row,
  Screen,
  ScrollView,
  SectionHeader,
  Spinner,
  Text,
  Tile,
  TouchableOpacity,
  View,
} from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { useDetailsHeader } from 'brivola.cms/app/details/useDetailsHeader'
import { TextsOnPicture } from 'brivola.cms/app/lists/ContentItem'
import { t as contentText } from 'brivola.cms/app/texts'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { openURL } from 'brivola.web-view/app/openURL'
import type { ComponentType } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { addToCalendar } from '../addToCalendar'
import { EventTimes } from '../EventTimes'
import { CalendarButton } from '../EventViews'
import { ext } from '../names'
import type { Event } from '../state'
import { t } from '../texts'
import { EventPlace } from './EventPlace'
import { type EventParams, useEvent } from './useEvent'

type Part = ComponentType<{ event: Event }>

const Headline: Part = ({ event }) => (
  <View styleName="h-center md-gutter-bottom">
    <PageTitle styleName="h-center md-gutter-bottom">{event.name}</PageTitle>
    <EventTimes startTime={event.startTime} endTime={event.endTime} divider />
  </View>
)

const PictureAndText: Part = ({ event }) => (
  <>
    {event.image?.url ? <FastImage styleName="large-wide placeholder" source={{ uri: event.image.url }} /> : null}
    <Tile styleName={`text-centric md-gutter-horizontal ${event.image?.url ? 'md' : 'xl'}-gutter-top md-gutter-bottom`}>
      <Headline event={event} />
      <CalendarButton event={event} action={addToCalendar} hasText styleName="secondary" />
    </Tile>
  </>
)

const TextOnPicture: Part = ({ event }) => (
  <TextsOnPicture size="large-portrait" imageUrl={event.image?.url} tile="text-centric">
    <Headline event={event} />
    <CalendarButton event={event} action={addToCalendar} hasText />
  </TextsOnPicture>
)

const RsvpRow: Part = ({ event: { rsvpLink, name } }) =>
  rsvpLink ? (
    <TouchableOpacity accessibilityRole="button" testID="event.rsvp" onPress={() => openURL(rsvpLink, name ?? '')}>
      <Divider styleName="line" />
      <Row styleName="small">
        <Icon name="add-event" />
        <Text styleName="flexible md-gutter-left">{contentText('rsvpButton')}</Text>
        <Icon name="right-arrow" />
      </Row>
    </TouchableOpacity>
  ) : null

const Information: Part = ({ event }) =>
  event.description ? (
    <View styleName="solid">
      <SectionHeader>{contentText('descriptionTitle')}</SectionHeader>
      <VrelHtml html={event.description} />
    </View>
  ) : null

const createScreen = (name: string, Lead: Part) =>
  bindStyle(ext(name))<ScreenProps<EventParams>>(props => {
    const { event, isLoading, hasFailed, load } = useEvent(props.route)
    const title = event?.name ?? getRouteParams(props).title
    const hasImage = Boolean(event?.image?.url)
    const onScroll = useDetailsHeader(props, { id: event?.id, title, url: event?.rsvpLink, hasImage })
    const content = () => {
      if (event) {
        return (
          <ScrollView onScroll={onScroll} scrollEventThrottle={16}>
            <Lead event={event} />
            <RsvpRow event={event} />
            <Information event={event} />
            <EventPlace event={event} />
          </ScrollView>
        )
      }
      if (isLoading) return <Spinner styleName="xl-gutter-top" />
      if (!hasFailed) return <EmptyStateView icon="error" message={t('noEventFound')} />
      return <LoadFailure onRetry={load} />
    }
    return (
      <Screen styleName="paper" testID="screen.event">
        {content()}
      </Screen>
    )
  })

export const MediumEventDetailsScreen = createScreen('MediumEventDetailsScreen', PictureAndText)
export const LargeEventDetailsScreen = createScreen('LargeEventDetailsScreen', TextOnPicture)
