import { type AnyComponent, type StyleOf, Text } from '@app/kit'
import { VrelIcon } from '../buttons/VrelIcon'

interface SortRowProps {
  name: string
  label: string
  isChosen: boolean
  choose: (name: string) => void
  /** Bottom sheets need their own touchable component. */
  TouchableComponent: AnyComponent
  style: StyleOf<'tarvik.vrelmont.GenericSort' | 'tarvik.core-ui.Sort'>
}

/** A row for one field or one direction. */
export const SortRow = ({ name, label, isChosen, choose, TouchableComponent, style }: SortRowProps) => (
  <TouchableComponent
    testID={`sort.${name}`}
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{ checked: isChosen }}
    style={style.listItem}
    onPress={() => choose(name)}
  >
    <VrelIcon defaultIcon={isChosen ? 'checkbox-on' : 'checkbox-off'} style={{ iconStyle: style.listItemIcon }} />
    <Text style={isChosen ? style.activeListItem : undefined}>{label}</Text>
  </TouchableComponent>
)
