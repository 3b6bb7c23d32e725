/*
 * Shows a check box in three situations: fixed as checked, switching between partly and fully
 * chosen, and disabled. Only the middle one has state; the other two get constant values and a
 * handler without effect.
 */
import { View } from '@app/kit'
import { useState } from 'react'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { CheckBox } from 'tarvik.core-ui/app/CheckBox'
import { useText } from '../texts'

const doNothing = () => undefined
const row = { paddingHorizontal: 15, paddingVertical: 8 }

export function CheckBoxes() {
  const text = useText()
  // One flag feeds two props with opposite values, so the box is either checked or indeterminate
  // and never both. It starts as indeterminate, and each click switches to the other state.
  const [isChecked, setChecked] = useState(false)
  const newsletter = text('Ich möchte den Newsletter des Clubs erhalten', 'I would like to receive the club’s newsletter')
  const notOffered = text('In dieser Filiale nicht möglich', 'Not offered by this café')
  return (
    <View>
      <VrelCheckBox checked onChange={doNothing} description={newsletter} testID="components.checkBox" />
      <CheckBox
        testID="components.partlyChecked"
        isChecked={isChecked}
        isIndeterminate={!isChecked}
        onClick={() => setChecked(!isChecked)}
        rightText={text('Teilweise gewählt', 'Partly chosen')}
        clickOpacity={0.6}
        style={row}
      />
      <CheckBox disabled isChecked={false} onClick={doNothing} rightText={notOffered} style={{ ...row, opacity: 0.5 }} />
    </View>
  )
}
