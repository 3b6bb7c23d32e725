import { t } from '../../texts'

const DAY = 86_400
const HOUR = 3600

/** Returns the days and hours of the remaining time. */
export function longTimes(seconds: number): string {
  const [days, hours] = [Math.floor(seconds / DAY), Math.floor((seconds % DAY) / HOUR)]
  return `${t('countingDays', { count: days })}${days ? '  ' : ''}${t('countingHours', { count: hours })}`
}

/** Returns the minutes and seconds of the remaining time, without its days and hours. */
export const splitHour = (seconds: number) => [Math.floor((seconds % HOUR) / 60), seconds % 60] as const
export const shortTime = (seconds: number): string =>
  splitHour(seconds)
    .map(part => String(part).padStart(2, '0'))
    .join(':')

/** Returns the remaining time as one line of text. */
export const timeText = (seconds: number): string => [longTimes(seconds).trim(), shortTime(seconds)].filter(Boolean).join(' ')

/** Returns the remaining time in words. Leaves out units that are zero. */
export function spokenTime(seconds: number): string {
  const units = (['Minutes', 'Seconds'] as const).map((unit, i) => {
    const count = splitHour(seconds)[i]!
    return count ? t(`voucherModal.accessibility.countdown${unit}Label`, { count }) : ''
  })
  return [longTimes(seconds).trim(), ...units].filter(Boolean).join(' ')
}
