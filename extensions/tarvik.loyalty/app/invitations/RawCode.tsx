import { Text, TouchableOpacity, View, variable } from '@app/kit'
import { copyToClipboard } from 'tarvik.vrelmont/app/device/copyToClipboard'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { COPY_TO_CLIPBOARD_ICON } from '../pictures'
import { t } from '../texts'

interface RawCodeProps {
  inviteCode: string
  label?: string
  style?: { container?: object; label?: object; code?: object; iconColor?: string }
}

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 12 }

/** A code that is copied by a press. */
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
        <FastImage
          accessible={false}
          source={COPY_TO_CLIPBOARD_ICON}
          style={{ width: 20, height: 20, tintColor: style.iconColor ?? variable('featuredColor') }}
        />
      </TouchableOpacity>
    </View>
  )
}
