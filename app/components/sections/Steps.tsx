import { Text, View } from '@app/kit'
import { useState } from 'react'
import { AmountPicker } from 'tarvik.core-ui/app/buttons/AmountPicker'
import { StepNavigator } from 'tarvik.core-ui/app/buttons/StepNavigator'
import { useText } from '../texts'
import { Contest } from './Contest'
import { FullScreen } from './FullScreen'

const LAST = 3

/** Amount pickers, and the buttons that lead through a form with several steps. */
export function Steps() {
  const text = useText()
  const [points, setPoints] = useState('')
  const [price, setPrice] = useState('12,50')
  const [step, setStep] = useState(1)
  return (
    <View style={{ gap: 20 }}>
      <AmountPicker
        testID="components.amount"
        accessibilityLabel={text('Sterne', 'Stars')}
        amount={points}
        max={100}
        onChangeAmount={setPoints}
        suffixComponent={<Text>{text('von 100 Sternen', 'of 100 stars')}</Text>}
      />
      <AmountPicker
        accessibilityLabel={text('Betrag', 'Amount')}
        amount={price}
        mode="currency"
        currencySymbol="€"
        onChangeAmount={setPrice}
      />
      <StepNavigator
        currentStep={step}
        totalSteps={LAST}
        lastStepButtonLabel={text('Absenden', 'Send')}
        onPressBack={() => setStep(step - 1)}
        onPressNext={() => setStep((step % LAST) + 1)}
      />
      <StepNavigator
        currentStep={1}
        totalSteps={1}
        lastStepButtonLabel={text('Absenden', 'Send')}
        onPressBack={() => undefined}
        onPressNext={() => undefined}
      />
      <FullScreen
        testID="components.contest"
        label={text('Teilnahmebedingungen', 'Terms')}
        title={text('Gewinnspiel', 'Contest')}
      >
        {() => <Contest />}
      </FullScreen>
    </View>
  )
}
