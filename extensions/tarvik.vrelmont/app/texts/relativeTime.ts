import dayjs from 'dayjs'
import plugin from 'dayjs/plugin/relativeTime'

// Added here and not with the language's other date texts, because only lists of news and videos need it.
dayjs.extend(plugin)

/** Returns "3 days ago" or "in 2 hours" in the app's language; without direction "3 days". Empty for a time that can't be read. */
export function relativeTime(time?: dayjs.ConfigType, hasDirection = true): string {
  const date = dayjs(time ?? '')
  return date.isValid() ? date.fromNow(!hasDirection) : ''
}
