import { setVariables } from '@app/kit/style/variables'
import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { EntryCard } from './EntryCard'

test.each([
  ['#ffffff', '#000000', '#000000'],
  ['#211914', '#000000', '#FFFFFF'],
  ['#211914', '#e07020', '#e07020'],
])("on %s the client's text in %s is drawn in %s", (backgroundColor, color, drawn) => {
  startStore()
  setVariables({ backgroundColor })
  const fields = [{ key: 'subject', name: 'Subject', type: 'text' as const }]
  const style = { background_color: 'transparent', value_text: { color } }
  render(<EntryCard definition={{ fields, style }} instance={{ id: 1, data: { subject: 'Milk' } }} />)
  expect(StyleSheet.flatten(screen.getByText('Milk').props.style).color).toBe(drawn)
})
