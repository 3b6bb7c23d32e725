import { View, variable } from '@app/kit'
import { QrCode } from '@app/kit/codes'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'

interface InviteQrCodeProps {
  inviteUrl?: string
  inviteCode: string
  style?: { wrapper?: object; image?: object; imageWrapper?: object }
}

const frame = require('../assets/images/qr-code-frame.png')
const box = { width: 130, height: 130 }
const edges = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 }

/** The invite link for a friend's camera. */
export function InviteQrCode({ inviteUrl, inviteCode, style = {} }: InviteQrCodeProps) {
  if (!inviteUrl) return null
  const link = `${inviteUrl}${inviteUrl.includes('?') ? '&' : '?'}invite_code=${inviteCode}`
  return (
    <View style={{ alignItems: 'center', ...style.imageWrapper }}>
      <View style={{ ...box, alignItems: 'center', justifyContent: 'center', ...style.wrapper }}>
        <FastImage
          accessible={false}
          source={frame}
          resizeMode="cover"
          style={{ ...box, tintColor: variable('featuredColor'), ...style.image, ...edges }}
        />
        <QrCode value={link} size={100} />
      </View>
    </View>
  )
}
