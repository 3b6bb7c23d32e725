/*
 * Shows the input controls of a form: text fields, a search field, a switch, radio buttons and a
 * drop-down menu. Each control that can change has its own state and gets its value and its setter
 * from there, so the component is the only owner of what was entered. Nothing is submitted or
 * stored.
 */
import { DropDownMenu, FormGroup, Radio, SearchField, Switch, Text, TextInput, View } from '@app/kit'
import { useState } from 'react'
import { useText } from '../texts'

/**
 * The drop-down menu finds these two fields by name through titleKey and valueKey, so renaming one
 * means changing the matching prop too.
 */
interface Size {
  title: string
  value: string
}

export function Fields() {
  const text = useText()
  const [name, setName] = useState('Mila')
  const [search, setSearch] = useState('')
  const [wantsNews, setWantsNews] = useState(true)
  // Has to equal the value of one of the radios below for that radio to match the group.
  const [drink, setDrink] = useState('melange')
  // Rebuilt on each render because the titles come from text(); the values do not depend on the
  // language.
  const sizes: Size[] = [
    { value: 'small', title: text('Klein', 'Small') },
    { value: 'medium', title: text('Mittel', 'Medium') },
    { value: 'large', title: text('Groß', 'Large') },
  ]
  // Keeps the value and not the option object, because the objects are new on each render. The
  // selected option is looked up again by its value, so 'medium' finds the current second entry.
  // That entry is also the initial choice, so the list needs at least two entries.
  const [size, setSize] = useState(sizes[1]!.value)
  return (
    <View style={{ gap: 15 }}>
      <FormGroup>
        <TextInput
          value={name}
          onChangeText={setName}
          placeholder={text('Vorname', 'First name')}
          accessibilityLabel={text('Vorname', 'First name')}
          testID="components.input"
        />
      </FormGroup>
      <TextInput value="" placeholder={text('Noch leer', 'Still empty')} accessibilityLabel={text('Noch leer', 'Still empty')} />
      <SearchField
        value={search}
        onChangeText={setSearch}
        onClear={() => setSearch('')}
        placeholder={text('Filiale suchen', 'Find a café')}
      />
      <View styleName="horizontal space-between v-center">
        <Text>{text('Neuigkeiten per E-Mail', 'News by e-mail')}</Text>
        <Switch
          value={wantsNews}
          onValueChange={setWantsNews}
          accessibilityLabel={text('Neuigkeiten per E-Mail', 'News by e-mail')}
        />
      </View>
      <Radio.Group value={drink} onChange={setDrink} horizontal>
        <Radio value="melange">
          <Text>Melange</Text>
        </Radio>
        <Radio value="espresso">
          <Text>Espresso</Text>
        </Radio>
      </Radio.Group>
      <DropDownMenu
        testID="components.size"
        options={sizes}
        selected={sizes.find(({ value }) => value === size)}
        onSelect={(option: Size) => setSize(option.value)}
        titleKey="title"
        valueKey="value"
      />
    </View>
  )
}
