import { Text, View, variable } from '@app/kit'
import { type ComponentProps, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { QR_CODE_SCAN_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { useText } from '../texts'
import { CheckBoxes } from './CheckBoxes'
import { picture } from './picture'

type Look = Partial<ComponentProps<typeof VrelButton>>

export function VrelButtons() {
  const text = useText()
  const [count, setCount] = useState(0)
  const buttons: [string, Look][] = [
    [text(`Einlösen (${count})`, `Redeem (${count})`), { testID: 'components.vrelButton' }],
    [text('Rechnung fotografieren', 'Photograph the receipt'), { styleName: secondary, defaultIcon: 'take-a-photo' }],
    [
      text('Code scannen und Punkte sammeln', 'Scan a code and collect points'),
      { fullWidth: true, floatingIcon: true, imageSource: QR_CODE_SCAN_ICON },
    ],
    [
      text('Mit dem Bild des Clubs', 'With the club’s picture'),
      { styleName: 'general lg-vrel-button', iconUri: picture('bag-ring.jpg').uri, noTintColor: true },
    ],
    [text('Wird eingelöst', 'Redeeming'), { loading: true }],
    [text('Derzeit nicht verfügbar', 'Not available at the moment'), { disabled: true, styleName: 'general sm-vrel-button' }],
    [text('Noch nicht ausgefüllt', 'Not filled in yet'), { isDisabledStyle: true }],
  ]
  return (
    <View style={{ gap: 12 }}>
      {buttons.map(([label, look], index) => (
        <VrelButton key={index} onPress={() => setCount(count + 1)} {...look}>
          <Text>{label}</Text>
        </VrelButton>
      ))}
      <Icons />
      <CheckBoxes />
    </View>
  )
}

const secondary = 'general md-vrel-button secondary'

function Icons() {
  const text = useText()
  return (
    <View styleName="horizontal" style={{ gap: 16, alignItems: 'center' }}>
      <VrelIcon defaultIcon="party-popper" accessibilityLabel={text('Glückwunsch', 'Congratulations')} />
      <VrelIcon defaultIcon="circle-success" color={variable('successColor')} />
      <VrelIcon iconPath={QR_CODE_SCAN_ICON} />
      <VrelIcon iconPath={QR_CODE_SCAN_ICON} color={variable('errorColor')} height={40} />
      <VrelIcon iconPath={picture('shop-1.jpg').uri} height={40} />
    </View>
  )
}
