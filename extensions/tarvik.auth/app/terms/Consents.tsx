import { type Style, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { type ConsentRow, listedConsents } from './documents'

/** Which boxes are ticked, by the key of their row. */
export type Ticks = Record<string, boolean>

interface Look {
  checkBox?: object
  /** Styles by HTML tag. */
  texts?: Style
}

interface ConsentsProps {
  rows: ConsentRow[]
  ticks: Ticks
  onChange: (ticks: Ticks) => void
  onLinkPress?: (address: string) => void
  disabled?: boolean
  style?: Look
}

const text = { flex: 1, marginLeft: 12, paddingVertical: 6 }
/** Aligns the boxes with the fields of a form. */
const plainBox = () => ({
  checkBoxColor: variable('text.color'),
  checkBoxStyle: { paddingHorizontal: 0, paddingVertical: variable('smallGutter') },
})

export const Consents = ({ rows, ticks, onChange, onLinkPress, disabled, style }: ConsentsProps) =>
  rows.map(({ key, testID, html }) => (
    <View key={key} styleName="horizontal v-center">
      <VrelCheckBox
        testID={testID ?? `tosModal.checkbox.${key}`}
        accessibilityLabel={html.replace(/<[^>]*>/g, '')}
        checked={ticks[key] ?? false}
        description=""
        disabled={disabled}
        style={style?.checkBox ?? plainBox()}
        onChange={isTicked => onChange({ ...ticks, [key]: isTicked })}
      />
      <View style={text}>
        <VrelHtml html={html} styleName="" customTagStyles={style?.texts} customHandleLinkPress={onLinkPress} />
      </View>
    </View>
  ))

/** Returns the client's own list of consents. Read once: a list that arrives later must not clear ticked boxes. */
export const useListedConsents = (): ConsentRow[] =>
  useState(() => listedConsents(getVrelSettings(getStore().getState(), 'auth')?.tos_checkboxes) ?? [])[0]

interface ConsentFieldProps extends Omit<ConsentsProps, 'ticks' | 'onChange'> {
  isAccepted: boolean
  onChange: (isAccepted: boolean) => void
}

/** Combines several consents into one field of a form. Its value is true once all boxes are ticked. */
export function ConsentField({ rows, isAccepted, onChange, ...props }: ConsentFieldProps) {
  const [ticks, setTicks] = useState<Ticks>(() => Object.fromEntries(rows.map(({ key }) => [key, isAccepted])))
  function tick(changed: Ticks) {
    setTicks(changed)
    onChange(rows.every(({ key }) => changed[key]))
  }
  return <Consents {...props} rows={rows} ticks={ticks} onChange={tick} />
}
