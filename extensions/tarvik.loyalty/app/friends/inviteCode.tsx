import { Text, TouchableOpacity, View, variable } from '@app/kit'
import { neverInverted, QrCode } from '@app/kit/codes'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { copyToClipboard } from 'tarvik.vrelmont/app/device/copyToClipboard'
import { COPY_TO_CLIPBOARD_ICON } from '../components'
import { t } from '../texts'

interface InviteQrCodeProps {
  inviteUrl?: string
  inviteCode: string
  style?: { wrapper?: object; image?: object; imageWrapper?: object }
}

const frame = require('../assets/images/qr-code-frame.png')
const box = { width: 130, height: 130 }
const edges = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 }

/** Shows the invite link as a QR code for a friend's camera. */
export function InviteQrCode({ inviteUrl, inviteCode, style = {} }: InviteQrCodeProps) {
  if (!inviteUrl || !inviteCode) return null
  // Keeps the address's own query. `createUrl`, which the shared link uses, removes it.
  const link = `${inviteUrl}${inviteUrl.includes('?') ? '&' : '?'}invite_code=${inviteCode}`
  return (
    <View style={{ alignItems: 'center', ...style.imageWrapper }}>
      <View {...neverInverted} style={{ ...box, alignItems: 'center', justifyContent: 'center', ...style.wrapper }}>
        <FastImage
          accessible={false}
          source={frame}
          resizeMode="cover"
          style={{ ...box, tintColor: variable('featuredColor'), ...style.image, ...edges }}
        />
        <QrCode value={link} size={112} />
      </View>
    </View>
  )
}

interface RawCodeProps {
  inviteCode: string
  label?: string
  style?: { container?: object; label?: object; code?: object; iconColor?: string }
}

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 12 }

/** Shows the invite code as text. Pressing it copies the code. */
export function RawCode({ inviteCode, label = '', style = {} }: RawCodeProps) {
  return (
    <View style={style.container}>
      {label !== '' && <Text style={style.label}>{label}</Text>}
      <TouchableOpacity
        testID="button.copyToClipboard"
        accessibilityRole="button"
        accessibilityLabel={`${t('promoModal.accessibility.copyCodeButtonLabel')}: ${inviteCode}`}
        style={row}
        onPress={() => copyToClipboard(inviteCode)}
      >
        <Text styleName="bold-font" style={{ marginRight: 10, ...style.code }}>
          {inviteCode}
        </Text>
        <VrelIcon
          iconName="copy"
          iconPath={COPY_TO_CLIPBOARD_ICON}
          height={20}
          color={style.iconColor ?? variable('featuredColor')}
        />
      </TouchableOpacity>
    </View>
  )
}
