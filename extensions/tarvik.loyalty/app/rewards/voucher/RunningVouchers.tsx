import { Icon, readableOn, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { useState } from 'react'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { RewardPicture } from '../RewardPicture'
import { timeText, useSecondsLeft } from './Countdown'
import { useRunningVouchers } from './useVoucher'
import { VoucherModal } from './VoucherModal'
import type { ActiveVoucher } from './voucherTime'

/** Each voucher as a bar that opens it. */
export function RunningVouchers() {
  const { vouchers } = useRunningVouchers()
  const [shown, setShown] = useState<Bounty>()
  return (
    <>
      {vouchers.map(voucher => (
        <VoucherBar key={voucher.bounty.id} voucher={voucher} onPress={() => setShown(voucher.bounty)} />
      ))}
      {shown && <VoucherModal bounty={shown} onFinishPressed={() => setShown(undefined)} />}
    </>
  )
}

const bar = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, paddingVertical: 10, borderBottomWidth: 1 }
const picture = { width: 40, height: 40, borderRadius: 8 }

function VoucherBar({ voucher, onPress }: { voucher: ActiveVoucher; onPress: () => void }) {
  const left = useSecondsLeft(voucher)
  if (left <= 0) return null
  const { bounty } = voucher
  const ground = variable('featuredColor')
  const color = readableOn(ground, '#ffffff', '#000000')
  return (
    <TouchableOpacity
      testID={`voucher.running.${bounty.id}`}
      accessibilityLabel={`${t('bountyDetailsScreen.activeVoucherButtonText')}: ${bounty.name ?? ''}`}
      style={{ ...bar, backgroundColor: ground, borderColor: withAlpha(color, 0.3) }}
      onPress={onPress}
    >
      <RewardPicture bounty={bounty} style={picture} />
      <View style={{ flex: 1, marginHorizontal: 12 }}>
        <Text numberOfLines={1} styleName="bold-font" style={{ color }}>
          {bounty.name}
        </Text>
        <Text numberOfLines={1} style={{ color }}>{`${t('validVoucherTillText')} ${timeText(left)}`}</Text>
      </View>
      <Icon name="right-arrow" style={{ color }} />
    </TouchableOpacity>
  )
}
