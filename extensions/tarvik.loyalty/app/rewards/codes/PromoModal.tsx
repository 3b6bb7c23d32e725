import { Modal } from '@app/device/modal'
import { Button, bindStyle, Divider, ScrollView, type StyleOf, Subtitle, Text, Title, TouchableOpacity, View } from '@app/kit'
import { neverInverted, QrCode } from '@app/kit/codes'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import dayjs from 'dayjs'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { copyToClipboard } from 'tarvik.vrelmont/app/device/copyToClipboard'
import { BrightDisplay } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { markAsFrom } from 'tarvik.vrelmont/app/links/fromOutside'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { addTokenPlaceholderOnWhiteListMatch } from 'tarvik.vrelmont/app/links/placeholders'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { COPY_TO_CLIPBOARD_ICON } from '../../components'
import { ext } from '../../names'
import { selectPromoCodeTemplateString } from '../../state/selectors'
import { t } from '../../texts'
import { RewardPicture } from '../RewardPicture'
import { getBarcode } from './barcode'
import { getCodesLink, getCodesText, getEncodedValue, isRedeemed, type PromoCodes } from './promoCodes'

type Look = StyleOf<'tarvik.loyalty.PromoModal'>

interface PromoModalProps {
  fetchedBounty: PromoCodes
  onFinishPressed: () => void
}

const tagStyles = ({ modalLinkText: a, modalText: p, modalListStyle: list }: Look) => ({ a, p, li: list, ul: list, ol: list })
const textOnly = [{ type: 'TEXT' }]
const centred = { alignItems: 'center' } as const

/** Shows the promo codes of a reward in each form that the client has configured: as text, barcode, QR code or link. */
export const PromoModal = bindStyle(ext('PromoModal'))<PromoModalProps>(({ fetchedBounty, onFinishPressed, style }) => {
  const { bounty } = fetchedBounty
  const customerId = useSelector(getUser)?.customer_id ?? ''
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  const codes = getCodesText(fetchedBounty)
  const link = bounty ? getCodesLink(bounty, codes, customerId) : ''
  const info = bounty?.promo_info_text || t('promoModal.promoInfoText')
  // On the smallest phones, the picture is smaller, so that the codes are visible without scrolling.
  const isShort = useWindowDimensions().height < 600

  function openLink() {
    onFinishPressed()
    navigateToWebviewScreen(markAsFrom('texts', { url: addTokenPlaceholderOnWhiteListMatch(link, whitelist) }))
  }
  return (
    <Modal transparent visible animationType="fade" onRequestClose={onFinishPressed}>
      <View testID="modal.promoCodes" accessibilityViewIsModal style={style.modalContainer}>
        <View style={style.modalInnerContainer}>
          <ScrollView style={{ flexGrow: 0, alignSelf: 'stretch' }} contentContainerStyle={centred}>
            <Title accessibilityRole="header" style={style.modalTitle}>
              {t('promoModal.title')}
            </Title>
            <Subtitle styleName="h-center" style={style.modalSubtitle}>
              {bounty?.name}
            </Subtitle>
            <RewardPicture
              image={bounty?.image}
              styleName={`${isShort ? 'small' : 'medium-square'} rounded-corners sm-gutter-top`}
            />
            {info !== '' && <VrelHtml html={info} customTagStyles={tagStyles(style)} />}
            <Codes fetchedBounty={fetchedBounty} codes={codes} customerId={customerId} style={style} />
            <View styleName="sm-gutter-top">
              <Dates record={fetchedBounty} style={style} />
            </View>
          </ScrollView>
          {link !== '' && (
            <Button
              testID="button.openPromoLink"
              styleName="full-width md-gutter-top"
              style={{ alignSelf: 'stretch' }}
              onPress={openLink}
            >
              <Text>{t('promoModal.linkButtonText')}</Text>
            </Button>
          )}
          <Button
            testID="button.closePromoModal"
            styleName="secondary full-width md-gutter-top"
            style={{ alignSelf: 'stretch' }}
            onPress={onFinishPressed}
          >
            <Text>{t('promoModal.closeButtonText')}</Text>
          </Button>
        </View>
      </View>
    </Modal>
  )
})

interface CodesProps {
  fetchedBounty: PromoCodes
  codes: string
  customerId: string
  style: Look
}

function Codes({ fetchedBounty, codes, customerId, style }: CodesProps) {
  const { width } = useWindowDimensions()
  const format = useSelector(state => getVrelSettings(state, 'loyalty')?.redeem_voucher_barcode_type) ?? 'CODE39'
  const value = getEncodedValue(codes, customerId, useSelector(selectPromoCodeTemplateString))
  const [Barcode] = useState(getBarcode)
  const types = fetchedBounty.bounty?.promo_redeem_types ?? []
  const number = Math.max(fetchedBounty.fetched_promo_codes?.length ?? 0, fetchedBounty.activated_promo_codes?.length ?? 0)

  const forms = new Map([
    ['TEXT', () => <CodesAsText codes={codes} number={number} style={style} />],
    [
      'BARCODE',
      () =>
        Barcode && (
          <View {...neverInverted} style={{ ...style.promoCodeWrapper, backgroundColor: 'white', paddingVertical: 10 }}>
            <Barcode value={value} maxWidth={width - 80} singleBarWidth={5} format={format} height={80} />
            <Text style={{ ...style.barcodeText, color: 'black' }}>{codes}</Text>
            <BrightDisplay />
          </View>
        ),
    ],
    [
      'QR_CODE',
      () => (
        <View {...neverInverted} style={style.promoCodeWrapper}>
          <QrCode value={value} size={116} />
          <BrightDisplay />
        </View>
      ),
    ],
  ])
  // A link alone doesn't show the codes, unless they are part of it. Types that the app doesn't know show nothing.
  const showsCodes = types.some(entry => forms.has(entry?.type) || entry?.uri?.includes('{{promoCode}}'))
  // If there are no codes left, the text says so. A QR code would be empty.
  const needsText = !types.length || (showsCodes ? !value : codes !== '')
  return (
    <View style={{ alignSelf: 'stretch' }}>
      <Divider styleName="line" />
      {(needsText ? textOnly : types).map((entry, index) => {
        const render = forms.get(entry?.type)
        return (
          render && (
            <View key={index}>
              {render()}
              <Divider styleName="line" />
            </View>
          )
        )
      })}
    </View>
  )
}

const CodesAsText = ({ codes, number, style }: { codes: string; number: number; style: Look }) => (
  <View style={style.promoTextWrapper}>
    <Text testID="promoCodes.text" style={style.promoCodeText}>
      {`${t('fetchedPromoBountyCodesLabel', { count: number })} ${codes && `\n${codes}`}`}
    </Text>
    <TouchableOpacity
      testID="button.copyPromoCodes"
      accessibilityRole="button"
      accessibilityLabel={t('promoModal.accessibility.copyCodeButtonLabel')}
      hitSlop={12}
      onPress={() => copyToClipboard(codes)}
    >
      <VrelIcon iconName="copy" iconPath={COPY_TO_CLIPBOARD_ICON} height={20} color={style.modalTitle?.color} />
    </TouchableOpacity>
  </View>
)

function Dates({ record, style }: { record: PromoCodes; style: Look }) {
  const time = isRedeemed(record) ? record.created : record.expiration_date
  const text = formatTime(time)
  if (!text) return null
  if (isRedeemed(record)) return <Text style={style.modalText}>{t('promoModal.redeemedDateText', { redeemDate: text })}</Text>
  return (
    <>
      <Text style={style.modalText}>{t('promoModal.expirationDateText', { expirationDate: text })}</Text>
      {dayjs(time).isBefore(dayjs()) && <Text style={style.modalText}>{t('promoModal.expiredText')}</Text>}
    </>
  )
}
