import { memoWithTexts } from '@app/framework'
import { Spinner, type Style, Text, View, variable } from '@app/kit'
import { QrCode } from '@app/kit/codes'
import { statusOf } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import { fillTemplate } from '../card/readCardContent'
import { selectCardSettings, selectLoyaltyCard } from '../state'
import { t } from '../texts'

export const writeCardCode = (jwt: string, formatString: unknown) =>
  fillTemplate(formatString, '{{customer_id_jwt}}', jwt) ?? `vrel:${jwt}`

const errorText = () => ({
  textAlign: 'center',
  opacity: 0.8,
  color: '#000000',
  fontSize: variable('text.fontSize') * 0.9,
})

/** Draws the customer's card, signed by the server, as a QR code. */
export const CardQrCode = memoWithTexts(({ style, height = 100 }: { style?: Style; height?: number }) => {
  const card = useSelector(selectLoyaltyCard)
  const { customer_id_format_string: formatString } = useSelector(selectCardSettings)
  const box = {
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
    padding: variable('smallGutter'),
    alignItems: 'center',
    justifyContent: 'center',
    ...style,
    width: height,
    height,
  }
  return (
    <View testID="card.qrCode" style={box}>
      {card.jwt ? (
        <QrCode value={writeCardCode(card.jwt, formatString)} size={0.95 * height} />
      ) : statusOf(card).busy ? (
        <Spinner />
      ) : (
        <Text style={errorText()}>{t('cardQCode.errorMessage')}</Text>
      )}
    </View>
  )
})
