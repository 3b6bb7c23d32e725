import { Radio, Text } from '@app/kit'
import type { Choice } from './Field'
import { findChoice } from './offeredChoices'

interface RadioChoiceProps {
  options: Choice[]
  value: unknown
  onChange: (chosen: Choice) => void
  /** For screen readers. */
  label: string
  style: { radioButton?: object; radioButtonLabel?: object; genderWrapper?: object }
}

/** Shows a few options side by side. */
export const RadioChoice = ({ options, value, onChange, label, style }: RadioChoiceProps) => (
  <Radio.Group
    horizontal
    accessibilityLabel={label}
    value={findChoice(options, value)?.value ?? null}
    onChange={chosen => onChange(findChoice(options, chosen)!)}
    style={style.genderWrapper}
  >
    {options.map(({ title, value: option }) => (
      <Radio key={option} value={option} accessibilityLabel={title} {...style.radioButton}>
        <Text style={style.radioButtonLabel}>{title}</Text>
      </Radio>
    ))}
  </Radio.Group>
)
