import { Heading, type StyleOf, Text } from '@app/kit'
import { useEffect } from 'react'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { t } from '../../texts'
import { longTimes, shortTime, splitHour } from './timeTexts'
import { getSecondsLeft, saveOpenTime, type Voucher } from './vouchers'

interface CountdownProps {
  voucher: Voucher
  style: StyleOf<'tarvik.loyalty.VoucherModal'>
}

/** The days and hours of the remaining time. A separate component, because its text changes only once an hour. */
function DaysAndHours({ voucher, style }: CountdownProps) {
  const text = useTicking(() => longTimes(Math.max(0, getSecondsLeft(voucher))))
  return text.trim() ? <Text style={style.modalText}>{text}</Text> : null
}

/**
 * Returns how many seconds the voucher is still valid, or a negative number if its time is up. Stores the voucher's time every
 * ten seconds, so that it continues correctly after a reload.
 */
export function useSecondsLeft(voucher: Voucher): number {
  const left = useTicking(() => getSecondsLeft(voucher))
  const tens = Math.floor(left / 10)
  useEffect(() => {
    if (tens >= 0) saveOpenTime(voucher)
  }, [voucher, tens])
  return left
}

function MinutesAndSeconds({ voucher, style, onEnd }: CountdownProps & { onEnd: () => void }) {
  const left = useSecondsLeft(voucher)
  useEffect(() => {
    if (left < 0) onEnd()
  }, [left, onEnd])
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

/** Shows how long the voucher is still valid. */
export const Countdown = (props: CountdownProps & { onEnd: () => void }) => (
  <>
    <DaysAndHours {...props} />
    <MinutesAndSeconds {...props} />
  </>
)
