import { appState } from '@app/device/app-state'
import { Modal } from '@app/device/modal'
import { announce, bindStyle, Caption, Divider, Heading, ScrollView, type StyleOf, Text, Title, textScale, View } from '@app/kit'
import { neverInverted } from '@app/kit/codes'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { BrightDisplay } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { Clock } from '../../Clock'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { getBounties } from '../../state/selectors'
import { t } from '../../texts'
import { ask } from '../ask'
import { getBarcode } from '../codes/barcode'
import { RewardPicture } from '../RewardPicture'
import { findReward } from '../rewardRules'
import { getSelectedVariationsText } from '../variations'
import { Countdown } from './Countdown'
import { beginVoucher, endVoucher, expire, getDuration, getSecondsLeft, isWaiting, readVoucher, type Voucher } from './vouchers'

type Look = StyleOf<'tarvik.loyalty.VoucherModal'>

/** Customers can leave vouchers that are valid for longer than this. Otherwise, they would have to end them to use the app. */
const LONG_S = 600

interface VoucherModalProps {
  voucher: Voucher
  onFinishPressed: () => void
}

/**
 * Returns the voucher's current state. Reads it again when the app becomes active, because the voucher may have been used in
 * another browser tab.
 */
function useShownVoucher(initialVoucher: Voucher) {
  const [voucher, setVoucher] = useState(initialVoucher)
  const read = useEffectEvent(async () => setVoucher(await readVoucher(voucher)))
  useEffect(() => {
    read()
    return appState.on(state => {
      if (state === 'active') read()
    })
  }, [])
  const begin = async () => {
    if (isWaiting(voucher)) setVoucher(await beginVoucher(voucher))
  }
  const onEnd = useCallback(() => {
    setVoucher(expire)
    announce(t('voucherModal.expiredText'))
  }, [])
  return { voucher, begin, onEnd }
}

/** The voucher that customers show at the till. If it hasn't been opened before, its time starts when this dialog appears. */
export const VoucherModal = bindStyle(ext('VoucherModal'))<VoucherModalProps>(
  ({ voucher: initialVoucher, onFinishPressed, style }) => {
    const { voucher, begin, onEnd } = useShownVoucher(initialVoucher)
    const { bounty, chosen } = voucher
    const canAlwaysLeave = useSelector(state => getVrelSettings(state, 'loyalty')?.redeem_voucher_later === true)
    const canLeave = canAlwaysLeave || getDuration(voucher) > LONG_S
    const isOver = getSecondsLeft(voucher) <= 0
    const { height } = useWindowDimensions()
    // With large letters or in a low window, the barcode comes first and the picture last. Otherwise, customers would have to
    // scroll to the barcode, and nothing tells them so. A second button, or lines with the customer's choices, need more room.
    const isLong = canLeave || Boolean(chosen?.shop || chosen?.variations?.length)
    const isTight = height / textScale() < (isLong ? 700 : 450)
    const barcode = !isOver && <VoucherBarcode bounty={bounty} style={style} />
    // On small phones, the picture is smaller, so that the barcode is visible without scrolling.
    const pictureSize = height < 700 ? 'small' : 'medium-square'
    const picture = <RewardPicture image={bounty.image} styleName={`${pictureSize} rounded-corners md-gutter-vertical`} />

    function finishNow() {
      endVoucher(voucher)
      onFinishPressed()
    }
    const question = () => ({
      title: t('voucherModal.finishAlertTitle'),
      text: t('voucherModal.finishAlertText'),
      cancel: t('voucherModal.finishAlertCancel'),
      confirm: t('voucherModal.finishAlertConfirm'),
    })
    const finish = () => (isOver ? finishNow() : ask(question(), finishNow))
    const button = (testID: string, text: string, onPress: () => void) => (
      <VrelButton
        testID={testID}
        fullWidth
        viewStyle={{ ...style.buttonStyle, ...ownLine }}
        buttonStyle={{ paddingHorizontal: 4 }}
        onPress={onPress}
      >
        {text}
      </VrelButton>
    )
    return (
      <Modal transparent visible onShow={begin} onRequestClose={finish}>
        <View testID="modal.voucher" accessibilityViewIsModal style={style.modalContainer}>
          <View style={style.modalInnerContainer}>
            <ScrollView
              style={{ ...style.scrollViewStyle, ...wide }}
              contentContainerStyle={{ ...style.scrollViewContainerStyle, ...wide }}
            >
              {isTight && barcode}
              <About voucher={voucher} style={style} />
              {!isTight && picture}
              <Clock style={style.modalText} />
              <Divider />
              {isOver ? (
                <Heading testID="voucher.expired" accessibilityRole="alert" style={style.modalTitle}>
                  {t('voucherModal.expiredText')}
                </Heading>
              ) : (
                <>
                  <Text style={style.modalText}>{t('validVoucherTillText')}</Text>
                  <Countdown key={voucher.begun} voucher={voucher} style={style} onEnd={onEnd} />
                  <Divider />
                  <Text style={style.modalText}>{t('voucherModal.actionText')}</Text>
                </>
              )}
              {isTight ? picture : barcode}
            </ScrollView>
            <View style={wide}>
              {button('voucher.finish', t(isOver ? 'voucherModalCloseButtonText' : 'voucherModalInvalidateButtonText'), finish)}
              {canLeave && !isOver && button('voucher.later', t('voucherModal.leave'), onFinishPressed)}
            </View>
          </View>
        </View>
      </Modal>
    )
  },
)

/** Gives each button a line of its own, because their labels would be cut off side by side. */
const ownLine = { flex: undefined, width: undefined, alignSelf: 'stretch' }
const wide = { alignSelf: 'stretch' }

/** Shows what the customer has redeemed, and in which shop. */
function About({ voucher, style }: { voucher: Voucher; style: Look }) {
  const hasQuantities = useSelector(state => getVrelSettings(state, 'loyalty')?.enable_reward_quantities)
  const { bounty, chosen, received, quantity = 1 } = voucher
  const line = (caption: string, text?: string | null) =>
    text ? (
      <View styleName="sm-gutter-top">
        <Caption style={style.modalText}>{caption}</Caption>
        <Text style={style.modalText}>{text}</Text>
      </View>
    ) : null
  return (
    <>
      <Title accessibilityRole="header" style={{ maxWidth: '100%', ...style.modalTitle }}>
        {t('voucherModal.title', { bountyName: bounty.name })}
      </Title>
      {line(t('voucherModal.locationCaption'), chosen?.shop)}
      {line(t('voucherModal.variationsCaption'), getSelectedVariationsText({ ...chosen, ...received }, bounty))}
      {/* The client may have turned quantities off since the customer paid. */}
      {(hasQuantities || quantity > 1) && <Text style={style.modalText}>{t('voucherModal.quantity', { quantity })}</Text>}
    </>
  )
}

/** A barcode for the till's scanner. Depending on the client's settings, it identifies the customer or the reward. */
function VoucherBarcode({ bounty, style }: { bounty: Bounty; style: Look }) {
  const { width } = useWindowDimensions()
  const settings = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const customerId = useSelector(getUser)?.customer_id
  // The reward may have a new number since the customer paid, because the client has changed the tills.
  const conditionId = useSelector(state => findReward(getBounties(state), bounty.id)?.condition_id) || bounty.condition_id
  const value = (settings.show_customer_id_as_ean39 && customerId) || (settings.show_condition_id_as_ean39 && conditionId)
  const Barcode = getBarcode()
  if (!value || !Barcode) return null
  return (
    <View {...neverInverted} testID="voucher.barcode" style={{ ...style.barcodeContainer, marginTop: 15, paddingVertical: 10 }}>
      <Barcode value={value} maxWidth={width - 80} singleBarWidth={2} format={settings.redeem_voucher_barcode_type ?? 'CODE39'} />
      {!settings.redeem_voucher_hide_barcode_text && <Text style={{ color: 'black' }}>{value}</Text>}
      <BrightDisplay />
    </View>
  )
}
