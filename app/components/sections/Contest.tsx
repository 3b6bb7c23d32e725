/*
 * Leads from an invitation, through a modal with the terms, to a confirmation. Pressing the button
 * only opens the modal; the button gives way to the confirmation once the modal reports
 * acceptance. Whether the modal is open and whether the customer takes part are kept apart, so
 * closing the modal does not count as consent.
 */
import { Text, View } from '@app/kit'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { TermsComponent } from 'tarvik.vrelmont/app/dialogs/TermsComponent'
import { useText } from '../texts'

/** Demonstrates the consent screen: customers have to accept a contest's terms before they take part. */
export function Contest() {
  const text = useText()
  const [isAsked, setAsked] = useState(false)
  // The setter itself is passed as onTermsAccepted, so the value that the callback delivers
  // becomes the new state.
  const [isTakingPart, setTakingPart] = useState(false)
  const terms = text(
    '<p>Mitmachen darf, wer mindestens 16 Jahre alt ist. Der Gewinn wird nicht bar ausgezahlt.</p>',
    '<p>Anyone aged 16 or over may take part. Prizes are not paid out in cash.</p>',
  )
  return (
    <View style={{ flex: 1 }}>
      <View style={{ padding: 15, gap: 15 }}>
        <Text>{text('Gewinne ein Frühstück für zwei.', 'Win a breakfast for two.')}</Text>
        {isTakingPart ? (
          <Text styleName="bold-font">{text('Du nimmst teil.', 'You are taking part.')}</Text>
        ) : (
          <VrelButton testID="components.takePart" onPress={() => setAsked(true)}>
            <Text>{text('Mitmachen', 'Take part')}</Text>
          </VrelButton>
        )}
      </View>
      <TermsComponent
        isTosModalShown={isAsked}
        tosDescription={terms}
        onModalClosed={() => setAsked(false)}
        onTermsAccepted={setTakingPart}
      />
    </View>
  )
}
