import { Heading, type StyleOf, Text } from '@app/kit'
import { useEffect } from 'react'
import { useTicking } from '../../Clock'
import { t } from '../../texts'
import { getRemainingSeconds } from './voucherRecord'

interface CountdownProps {
  /** When the voucher began, and how long it runs, in seconds. */
  ts: number
  overallSeconds: number
  style: StyleOf<'tarvik.loyalty.VoucherModal'>
}

const DAY = 86_400
const HOUR = 3600

function longTimes(seconds: number): string {
  const [days, hours] = [Math.floor(seconds / DAY), Math.floor((seconds % DAY) / HOUR)]
  return `${t('countingDays', { count: days })}${days ? '  ' : ''}${t('countingHours', { count: hours })}`
}

/** Changes once an hour, and so has a clock of its own. */
function DaysAndHours({ ts, overallSeconds, style }: CountdownProps) {
  const text = useTicking(() => longTimes(Math.max(0, getRemainingSeconds(ts, overallSeconds))))
  return text.trim() ? <Text style={style.modalText}>{text}</Text> : null
}

function MinutesAndSeconds({ ts, overallSeconds, style, onEnd }: CountdownProps & { onEnd: () => void }) {
  const left = useTicking(() => getRemainingSeconds(ts, overallSeconds))
  useEffect(() => {
    if (left < 0) onEnd()
  }, [left, onEnd])
  const seconds = Math.max(0, left)
  const [minute, second] = [Math.floor((seconds % HOUR) / 60), seconds % 60]
  const spoken = (['Minutes', 'Seconds'] as const).map((unit, i) =>
    t(`voucherModal.accessibility.countdown${unit}Label`, { count: [minute, second][i] }),
  )
  return (
    <Heading testID="voucher.countdown" accessibilityLabel={spoken.join(', ')} style={style.modalTextCountDown}>
      {[minute, second].map(part => String(part).padStart(2, '0')).join(':')}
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
