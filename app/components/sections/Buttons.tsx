/*
 * Shows the button styles next to each other: plain, secondary, clear, textual, disabled, with an
 * icon and in a group. Every Button is wired to the same counter, and the count appears in the
 * label of the first one, so a press on another button can be seen there. ShareButton stays
 * outside this and gets only a title and a URL.
 */
import { Button, ButtonGroup, Icon, ShareButton, Text, View } from '@app/kit'
import { useState } from 'react'
import { useText } from '../texts'

export function Buttons() {
  const text = useText()
  const [count, setCount] = useState(0)
  // Setting the state renders the component again, which rebuilds the first label in both
  // languages: after three presses it reads Redeem (3).
  const add = () => setCount(count + 1)
  return (
    <View style={{ gap: 12 }}>
      <Button onPress={add} testID="components.button">
        <Text>{text(`Einlösen (${count})`, `Redeem (${count})`)}</Text>
      </Button>
      <Button styleName="secondary" onPress={add}>
        <Icon name="share" />
        <Text>{text('Mit Freunden teilen', 'Share with friends')}</Text>
      </Button>
      <Button disabled onPress={add}>
        <Text>{text('Derzeit nicht verfügbar', 'Not available at the moment')}</Text>
      </Button>
      <Button styleName="clear" onPress={add}>
        <Text>{text('Vielleicht später', 'Maybe later')}</Text>
      </Button>
      <Button styleName="clear textual" onPress={add}>
        <Text>{text('Datenschutzerklärung', 'Privacy policy')}</Text>
      </Button>
      <ButtonGroup gutter="sm">
        <Button onPress={add}>
          <Text>{text('Liste', 'List')}</Text>
        </Button>
        <Button styleName="secondary" onPress={add}>
          <Text>{text('Karte', 'Map')}</Text>
        </Button>
      </ButtonGroup>
      <ShareButton title={text('Dorva Treueclub', 'Dorva loyalty club')} url="https://dorva.example/" />
    </View>
  )
}
