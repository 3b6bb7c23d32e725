import { Text, View } from '@app/kit'
import { useState } from 'react'
import { CheckBox } from 'tarvik.core-ui/app/checkBox/CheckBox'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { VrelCheckBox } from 'tarvik.vrelmont/app/buttons/VrelCheckBox'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { QR_CODE_SCAN_ICON } from 'tarvik.vrelmont/app/pictures/packaged'
import { useText } from '../texts'

export function VrelButtons() {
  const text = useText()
  const [count, setCount] = useState(0)
  const add = () => setCount(count + 1)
  return (
    <View style={{ gap: 12 }}>
      <VrelButton onPress={add} testID="components.vrelButton">
        <Text>{text(`Einlösen (${count})`, `Redeem (${count})`)}</Text>
      </VrelButton>
      <VrelButton onPress={add} styleName="general md-vrel-button secondary" defaultIcon="take-a-photo">
        <Text>{text('Rechnung fotografieren', 'Take a picture of the receipt')}</Text>
      </VrelButton>
      <VrelButton onPress={add} fullWidth floatingIcon imageSource={QR_CODE_SCAN_ICON}>
        <Text>{text('Code scannen und Punkte sammeln', 'Scan a code and collect points')}</Text>
      </VrelButton>
      <VrelButton loading onPress={add}>
        <Text>{text('Wird eingelöst', 'Redeeming')}</Text>
      </VrelButton>
      <VrelButton disabled onPress={add} styleName="general sm-vrel-button">
        <Text>{text('Derzeit nicht verfügbar', 'Not available at the moment')}</Text>
      </VrelButton>
      <Icons />
      <CheckBoxes />
    </View>
  )
}

function Icons() {
  const text = useText()
  return (
    <View styleName="horizontal" style={{ gap: 16, alignItems: 'center' }}>
      <VrelIcon defaultIcon="party-popper" accessibilityLabel={text('Glückwunsch', 'Congratulations')} />
      <VrelIcon defaultIcon="circle-success" color="#2E7D32" />
      <VrelIcon iconPath={QR_CODE_SCAN_ICON} />
      <VrelIcon iconPath={QR_CODE_SCAN_ICON} color="#B00020" height={40} />
    </View>
  )
}

function CheckBoxes() {
  const text = useText()
  const [isChecked, setChecked] = useState(false)
  const newsletter = text('Ich möchte den Newsletter des Clubs erhalten', 'I would like to receive the club’s newsletter')
  return (
    <View>
      <VrelCheckBox checked onChange={() => undefined} description={newsletter} testID="components.checkBox" />
      <CheckBox
        isChecked={isChecked}
        isIndeterminate={!isChecked}
        onClick={() => setChecked(!isChecked)}
        rightText={text('Teilweise gewählt', 'Partly chosen')}
        clickOpacity={0.6}
        style={{ paddingHorizontal: 15 }}
      />
    </View>
  )
}
