import { Caption, Divider } from '@app/kit'
import { formatDate } from './formatEventTime'
import type { Event } from './state'
import { t } from './texts'

interface EventTimesProps extends Pick<Event, 'startTime' | 'endTime'> {
  /** Draws a short line between start and end. */
  divider?: boolean
  textStyle?: object
}

/** Prevents line breaks, except before the time. */
function breakable(text: string) {
  const joined = text.replaceAll(' ', '\u00a0')
  const time = joined.lastIndexOf('•') + 1
  return time ? `${joined.slice(0, time)} ${joined.slice(time + 1)}` : joined
}

/** Shows when an event starts and ends. A time that can't be parsed is left out. */
export function EventTimes({ startTime, endTime, divider, textStyle }: EventTimesProps) {
  const [start, end] = [startTime, endTime].map(time => breakable(formatDate(time)))
  return (
    <>
      {start !== '' && <Caption style={textStyle}>{`${t('eventStartTimeSuffix')}: ${start}`}</Caption>}
      {divider && start !== '' && end !== '' && <Divider styleName="line small center" style={dividerGap} />}
      {end !== '' && <Caption style={textStyle}>{`${t('eventEndTimeSuffix')}: ${end}`}</Caption>}
    </>
  )
}

const dividerGap = { marginVertical: 8 }
