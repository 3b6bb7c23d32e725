import { Icon, readableOn, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { useState } from 'react'
import { t } from '../../texts'
import { RewardPicture } from '../RewardPicture'
import { askToShow } from './askToShow'
import { useSecondsLeft } from './Countdown'
import { spokenTime, timeText } from './timeTexts'
import { useVouchers } from './useVoucher'
import { VoucherModal } from './VoucherModal'
import { isWaiting, type Voucher } from './vouchers'

/** Shows a bar for each of the customer's vouchers. Pressing the bar opens the voucher. */
export function VoucherBars() {
  const { vouchers } = useVouchers()
  const [shown, setShown] = useState<Voucher>()
  return (
    <>
      {vouchers.map(voucher => {
        const Bar = isWaiting(voucher) ? WaitingBar : RunningBar
        return <Bar key={voucher.key} voucher={voucher} onPress={() => askToShow(voucher, setShown)} />
      })}
      {shown && <VoucherModal voucher={shown} onFinishPressed={() => setShown(undefined)} />}
    </>
  )
}

interface BarProps {
  voucher: Voucher
  onPress: () => void
}

function RunningBar(props: BarProps) {
  const left = useSecondsLeft(props.voucher)
  if (left <= 0) return null
  const describe = (time: string) => `${t('validVoucherTillText')} ${time}`
  // Whole minutes, because some screen readers read each change.
  const spoken = describe(spokenTime(Math.ceil(left / 60) * 60))
  return <VoucherBar {...props} state="running" text={describe(timeText(left))} spokenText={spoken} />
}

const WaitingBar = (props: BarProps) => <VoucherBar {...props} state="waiting" text={t('voucherModal.waits')} />

const bar = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, paddingVertical: 10, borderBottomWidth: 1 }
const picture = { width: 40, height: 40, borderRadius: 8 }

interface VoucherBarProps extends BarProps {
  state: 'running' | 'waiting'
  text: string
  /** What screen readers read instead of `text`. */
  spokenText?: string
}

function VoucherBar({ voucher: { bounty }, state, text, spokenText = text, onPress }: VoucherBarProps) {
  const background = variable('featuredColor')
  const color = readableOn(background, '#ffffff', '#000000')
  return (
    <TouchableOpacity
      testID={`voucher.${state}.${bounty.id}`}
      accessibilityLabel={`${t('bountyDetailsScreen.activeVoucherButtonText')}: ${bounty.name ?? ''}. ${spokenText}`}
      style={{ ...bar, backgroundColor: background, borderColor: withAlpha(color, 0.3) }}
      onPress={onPress}
    >
      <RewardPicture image={bounty.image} style={picture} />
      <View style={{ flex: 1, marginHorizontal: 12 }}>
        <Text numberOfLines={1} styleName="bold-font" style={{ color }}>
          {bounty.name}
        </Text>
        <Text style={{ color }}>{text}</Text>
      </View>
      <Icon name="right-arrow" style={{ color }} />
    </TouchableOpacity>
  )
}
