import { Heading, type StyleOf, Text } from '@app/kit'
import { useEffect } from 'react'
import { useTicking } from '../../Clock'
import { t } from '../../texts'
import { type ActiveVoucher, countUsedSeconds, getRemainingSeconds } from './voucherRecord'

interface CountdownProps {
  voucher: ActiveVoucher
  /** How long it runs as a whole. */
  overallSeconds: number
  style: StyleOf<'tarvik.loyalty.VoucherModal'>
}

const DAY = 86_400
const HOUR = 3600

export function longTimes(seconds: number): string {
  const [days, hours] = [Math.floor(seconds / DAY), Math.floor((seconds % DAY) / HOUR)]
  return `${t('countingDays', { count: days })}${days ? '  ' : ''}${t('countingHours', { count: hours })}`
}

/** Changes once an hour, and so has a clock of its own. */
function DaysAndHours({ voucher, style }: CountdownProps) {
  const text = useTicking(() => longTimes(Math.max(0, getRemainingSeconds(voucher))))
  return text.trim() ? <Text style={style.modalText}>{text}</Text> : null
}

const splitHour = (seconds: number) => [Math.floor((seconds % HOUR) / 60), seconds % 60] as const
export const shortTime = (seconds: number): string =>
  splitHour(seconds)
    .map(part => String(part).padStart(2, '0'))
    .join(':')

function MinutesAndSeconds({ voucher, overallSeconds, style, onEnd }: CountdownProps & { onEnd: () => void }) {
  const left = useTicking(() => getRemainingSeconds(voucher))
  useEffect(() => {
    if (left < 0) onEnd()
    else countUsedSeconds(voucher.bounty.id, overallSeconds - left)
  }, [left, onEnd, voucher, overallSeconds])
  const seconds = Math.max(0, left)
  const spoken = (['Minutes', 'Seconds'] as const).map((unit, i) =>
    t(`voucherModal.accessibility.countdown${unit}Label`, { count: splitHour(seconds)[i] }),
  )
  return (
    <Heading testID="voucher.countdown" accessibilityLabel={spoken.join(', ')} style={style.modalTextCountDown}>
      {shortTime(seconds)}
    </Heading>
  )
}

/** How long the voucher can still be shown. */
export const Countdown = (props: CountdownProps & { onEnd: () => void }) => (
  <>
    <DaysAndHours {...props} />
    <MinutesAndSeconds {...props} />
  </>
)
