import { memoWithTexts } from '@app/framework'
import { Button, Icon, Text, variable } from '@app/kit'
import {
  CompactItem,
  type ContentItemProps,
  FeaturedItem,
  GridItem,
  LargeItem,
  MediumItem,
  TileItem,
} from 'brivola.cms/app/lists/ContentItem'
import type { ComponentType } from 'react'
import { EventTimes } from './EventTimes'
import { eventSpan } from './formatEventTime'
import type { Event } from './state'
import { t } from './texts'

export interface EventItemProps {
  event: Event
  onPress: (event: Event) => void
  /** Adds the event to the calendar. */
  action: (event: Event) => void
  style?: object
}

interface CalendarButtonProps extends Pick<EventItemProps, 'event' | 'action'> {
  hasText?: boolean
  styleName?: string
  iconStyle?: object
}

/** Renders nothing for an event without a start. */
export const CalendarButton = ({ event, action, hasText = false, styleName, iconStyle }: CalendarButtonProps) =>
  eventSpan(event) ? (
    <Button
      testID="event.addToCalendar"
      accessibilityLabel={`${t('addToCalendarButton')}: ${event.name ?? ''}`}
      styleName={styleName}
      onPress={() => action(event)}
    >
      <Icon name="add-event" style={iconStyle} />
      {hasText && <Text>{t('addToCalendarButton')}</Text>}
    </Button>
  ) : null

const smallText = { fontSize: 12, lineHeight: 16 }
const textButton = () => ({ hasText: true })
const iconButton = () => ({ styleName: 'tight clear' })
const brightButton = () => ({ ...iconButton(), iconStyle: { color: variable('imageOverlayTextColor') } })

const eventView = (Item: ComponentType<ContentItemProps>, buttonLook: () => Partial<CalendarButtonProps> = iconButton) =>
  memoWithTexts(({ event, onPress, action, style }: EventItemProps) => (
    <Item
      testID={`event.${event.id}`}
      title={event.name}
      imageUrl={event.image?.url}
      details={
        <EventTimes
          startTime={event.startTime}
          endTime={event.endTime}
          divider={Item === FeaturedItem}
          textStyle={Item === GridItem ? smallText : undefined}
        />
      }
      action={<CalendarButton event={event} action={action} {...buttonLook()} />}
      onPress={() => onPress(event)}
      style={style}
    />
  ))

export const FeaturedEventView = eventView(FeaturedItem, textButton)
export const GridEventView = eventView(GridItem)
export const ListEventView = eventView(CompactItem)
export const MediumEventView = eventView(MediumItem)
export const LargeEventView = eventView(LargeItem)
export const TileEventView = eventView(TileItem, brightButton)

export const listLayouts = {
  'compact-list': ListEventView,
  'medium-list': MediumEventView,
  'large-list': LargeEventView,
  'tile-list': TileEventView,
}
