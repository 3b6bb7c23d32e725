import dayjs from 'dayjs'
import plugin from 'dayjs/plugin/relativeTime'

// Only a few screens need this plugin, so it isn't loaded together with the app's other date texts.
dayjs.extend(plugin)

/**
 * Returns a text such as "3 days ago" or "in 2 hours", in the app's language. With `hasDirection: false`, returns only "3 days".
 * Returns an empty string if the time can't be read.
 */
export function relativeTime(time?: dayjs.ConfigType, hasDirection = true): string {
  const date = dayjs(time ?? '')
  return date.isValid() ? date.fromNow(!hasDirection) : ''
}
