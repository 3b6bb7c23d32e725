import { Caption, Divider, Heading, Subtitle, Text, Title, View } from '@app/kit'
import { useText } from '../texts'

export function Texts() {
  const text = useText()
  return (
    <View style={{ gap: 8 }}>
      <Heading>{text('Guten Morgen, Mila', 'Good morning, Mila')}</Heading>
      <Title>{text('Deine Lieblingsprämien warten schon', 'Your favourite rewards are waiting')}</Title>
      <Subtitle>{text('Noch 150 Sterne bis zur Kaffeetasse', '150 stars to go until the coffee cup')}</Subtitle>
      <Text>
        {text(
          'Sammle bei jedem Einkauf Sterne und löse sie in allen Filialen ein.',
          'Collect stars with every purchase and redeem them in all our cafés.',
        )}
      </Text>
      <Text styleName="bold-font">{text('Nur heute: doppelte Sterne', 'Today only: double stars')}</Text>
      <Caption>{text('Gültig bis 31. Dezember', 'Valid until 31 December')}</Caption>
      <Divider styleName="line" />
      <Text numberOfLines={1}>
        {text(
          'Kundenbindungsprogrammteilnahmebedingungen und weitere lange deutsche Wörter',
          'Terms and conditions of the loyalty programme and other long texts',
        )}
      </Text>
    </View>
  )
}
