import { type AnyComponent, Button, Icon, Radio, type StyleOf, Text, TextInput, View, variable } from '@app/kit'
import type { AnyValue } from '@app/resources'
import { type ComponentType, useRef } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { t } from '../texts'
import type { FilterItem, FilterOption, Range } from './filterDefinition'

interface ControlProps<Value> {
  item: FilterItem
  value: Value
  onChange: (value?: unknown) => void
  TouchableComponent: AnyComponent
  style: StyleOf<'tarvik.vrelmont.GenericFilter'>
}

interface ChipProps extends Pick<ControlProps<unknown>, 'TouchableComponent' | 'style'> {
  name?: string
  isChosen: boolean
  onPress: () => void
  testID: string
}

function Chip({ name, isChosen, onPress, TouchableComponent, style, testID }: ChipProps) {
  return (
    <TouchableComponent
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      accessibilityState={{ checked: isChosen }}
      style={{ ...style.filterItemButton, ...(isChosen && style.filterItemButtonActive) }}
      onPress={onPress}
    >
      <Text style={{ ...style.filterText, ...(isChosen && style.filterTextActive) }}>{name}</Text>
    </TouchableComponent>
  )
}

const wrap = { flexWrap: 'wrap' }

function MultiSelect({ item, value, onChange, ...look }: ControlProps<FilterOption[]>) {
  const options = (item.options ?? []).filter(option => option?.value && option.name)
  return (
    <View style={{ ...wrap, ...look.style.multiSelect?.container }}>
      {options.map(option => (
        <Chip
          key={option.value}
          {...look}
          testID={`filter.${item.attribute}.${option.value}`}
          name={option.name}
          isChosen={value.some(chosen => chosen.value === option.value)}
          onPress={() => onChange(option)}
        />
      ))}
    </View>
  )
}

const Toggle = ({ item, value, onChange, ...look }: ControlProps<boolean>) => (
  <View styleName="horizontal">
    <Chip
      {...look}
      testID={`filter.${item.attribute}`}
      name={item.name ?? item.attribute}
      isChosen={value}
      onPress={() => onChange(!value)}
    />
  </View>
)

const searchIcon = { position: 'absolute', left: 15, height: 40, justifyContent: 'center', zIndex: 1 }
const clearButton = { position: 'absolute', right: 15, height: 40 }

const Search = ({ item, value, onChange, style }: ControlProps<string>) => (
  <View style={style.searchContainer}>
    <View style={searchIcon} pointerEvents="none">
      <VrelIcon defaultIcon="search" color={variable('featuredColor')} />
    </View>
    <TextInput
      kind="search"
      testID={`filter.${item.attribute}`}
      accessibilityLabel={item.label || t('genericFilter.searchFilterPlaceholder')}
      placeholder={t('genericFilter.searchFilterPlaceholder')}
      value={value}
      onChangeText={onChange}
      style={style.searchInput}
    />
    {value !== '' && (
      <Button
        styleName="clear tight"
        testID={`filter.${item.attribute}.clear`}
        accessibilityLabel={t('accessibility.clearButtonLabel')}
        style={clearButton}
        onPress={() => onChange('')}
      >
        <Icon name="close" />
      </Button>
    )}
  </View>
)

function RangeInputs({ item, value, onChange, style }: ControlProps<Range>) {
  const input = (bound: keyof Range, placeholder: string, further?: object) => (
    <TextInput
      focusHighlight
      kind="count"
      testID={`filter.${item.attribute}.${bound}`}
      accessibilityLabel={`${item.label ?? ''} ${placeholder}`.trim()}
      placeholder={placeholder}
      // Converted to a string, because a default may be a number, and text fields on phones accept only strings.
      value={String(value[bound] ?? '')}
      onChangeText={text => onChange({ [bound]: text })}
      style={{ ...style.rangeFilterInputBox, ...further }}
    />
  )
  return (
    <View styleName="horizontal" style={wrap}>
      {input('min', t('genericFilter.rangeFilterMinPlaceholder'))}
      {input('max', t('genericFilter.rangeFilterMaxPlaceholder'), { marginRight: 0 })}
    </View>
  )
}

const DOUBLE_TAP_MS = 500

/**
 * Pressing the chosen option again removes the filter, because most panels have no button for that. A double tap counts as one
 * press.
 */
function Choice({ item, value, onChange, style }: ControlProps<string | number>) {
  const last = useRef<{ option?: string | number; time: number }>({ time: 0 })
  function press(option: string | number) {
    const time = performance.now()
    const isDoubleTap = option === last.current.option && time - last.current.time < DOUBLE_TAP_MS
    last.current = { option, time }
    if (!isDoubleTap) onChange(option === value ? undefined : option)
  }
  return (
    <Radio.Group horizontal value={value} onChange={press}>
      {(item.options ?? [])
        .filter(option => option?.value != null && option.name)
        .map(option => (
          <Radio key={`radio_${option.value}`} testID={`filter.${item.attribute}.${option.value}`} value={option.value}>
            <Text style={style.filterText}>{option.name}</Text>
          </Radio>
        ))}
    </Radio.Group>
  )
}

interface Control {
  Component: ComponentType<ControlProps<AnyValue>>
  needsOptions?: boolean
  accepts: (value: unknown) => boolean
  warning?: (value: unknown) => string
}

const withType = (value: unknown) => `${value} ${typeof value}`

/** The components that draw a filter's items, by type, and the values that they accept. */
export const controls = new Map<string, Control>([
  ['multi-select', { Component: MultiSelect, needsOptions: true, accepts: Array.isArray }],
  [
    'boolean',
    {
      Component: Toggle,
      accepts: value => typeof value === 'boolean',
      warning: value => `Boolean filter is expecting boolean value, but received ->\n${withType(value)}`,
    },
  ],
  [
    'text',
    {
      Component: Search,
      accepts: value => typeof value === 'string',
      warning: value => `Text filter is expecting string value,\n${withType(value)}`,
    },
  ],
  [
    'range',
    {
      Component: RangeInputs,
      accepts: value => typeof value === 'object' && value !== null,
      warning: value => `Range filter is expecting an object with min and max props,\n${typeof value}`,
    },
  ],
  ['radio', { Component: Choice, needsOptions: true, accepts: () => true }],
])
