import { Divider, Icon, Text, TouchableOpacity, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import { formatNumberWithLocale, formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../names'
import type { DigitalReceipt } from '../receipts'
import { t } from '../texts'

interface DigitalReceiptListItemProps {
  item: DigitalReceipt
  index: number
  showSavings?: boolean
  /** Reloads the list. */
  fetchData?: () => unknown
}

const money = (amount: number) => formatNumberWithLocale(amount, { showDecimalPart: true, isCurrencyFormat: true })

function statusOf({ valid }: DigitalReceipt): string {
  if (typeof valid !== 'boolean') return t('receiptStatus.processing')
  return t(valid ? 'receiptStatus.valid' : 'receiptStatus.invalid')
}

const isAmount = (value: unknown): value is number => typeof value === 'number' && value > 0

/** Shows a purchase in the list of digital receipts. */
export function DigitalReceiptListItem({ item, index, showSavings = true, fetchData }: DigitalReceiptListItemProps) {
  const small = { fontSize: variable('text.fontSize') * 0.8 }
  const showsStatus = useSelector(state => getVrelSettings(state, 'receipt')?.show_receipt_status)
  const time = item.time_and_date ?? item.created
  const savings = showSavings && isAmount(item.savings) ? t('savingsText', { savings: money(item.savings) }) : ''
  const remark = showsStatus ? statusOf(item) : savings
  const title = formatTime(time, 'date')
  return (
    <>
      {index > 0 && <Divider styleName="line" />}
      <TouchableOpacity
        testID={`receiptItem.${item.id}`}
        accessibilityRole="button"
        style={{ flexDirection: 'row', alignItems: 'center', padding: variable('mediumGutter') }}
        onPress={() =>
          NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { title, receipt: item, fetchData }, ext('ReceiptDetailsScreen'))
        }
      >
        <Icon name="receipt-outline" style={{ color: variable('featuredColor') }} />
        <View style={{ flex: 1, marginHorizontal: 12 }}>
          <Text>{title}</Text>
          <Text style={{ ...small, opacity: 0.8 }}>{formatTime(time, 'time')}</Text>
        </View>
        <View style={{ alignItems: 'flex-end' }}>
          <Text styleName="bold-font">{item.total ? money(item.total) : '--'}</Text>
          {remark !== '' && (
            <Text styleName="bold-font" style={small}>
              {remark}
            </Text>
          )}
        </View>
      </TouchableOpacity>
    </>
  )
}
