import { relativeTime } from 'tarvik.vrelmont/app/texts/relativeTime'

/** "3 days ago"; an article without a time is new, and one whose time can't be read shows none. */
export function articleTime(timeUpdated?: string | null): string {
  const time = timeUpdated ?? new Date().toISOString()
  return Date.parse(time) > 0 ? relativeTime(time) : ''
}
