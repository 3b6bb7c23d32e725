import { type ComponentProps, createContext, type ReactElement, useContext } from 'react'
import { type LayoutChangeEvent, Platform, ScrollView, StyleSheet, View, type ViewProps } from 'react-native'

/** Whether the surrounding list is horizontal. Undefined outside of lists. */
const OuterList = createContext<boolean | undefined>(undefined)

/** Makes screen readers in browsers count only a list's rows, not its header and footer. */
export function useListRole(isHorizontal = false) {
  const isInner = useContext(OuterList) === isHorizontal
  return Platform.OS === 'web' && !isInner ? listRole : undefined
}

const listRole = { renderScrollComponent: (props: object) => <Scroll {...props} />, CellRendererComponent: Row }

/** The keys that React Native gives to the header, the empty view and the footer of a list. */
const above = ['$header', '$empty']
const below = ['$footer']

function Scroll({ children, contentContainerStyle, ...props }: ComponentProps<typeof ScrollView>) {
  const parts = children as ReactElement[]
  const named = (keys: string[]) => parts.filter(({ key }) => keys.includes(String(key)))
  const rows = parts.filter(({ key }) => ![...above, ...below].includes(String(key)))
  const isHorizontal = Boolean(props.horizontal)
  const style = rowsStyle(contentContainerStyle, isHorizontal)
  return (
    <OuterList value={isHorizontal}>
      {/* Empty lists don't get the block layout, because their message must fill the screen. */}
      <ScrollView {...props} contentContainerStyle={[contentContainerStyle, rows.length > 0 && style === block && block]}>
        {named(above)}
        {rows.length > 0 && (
          <View role="list" style={style}>
            {rows}
          </View>
        )}
        {named(below)}
      </ScrollView>
    </OuterList>
  )
}

/** Browsers lay out a block several times faster than a flexbox column, and it looks the same. */
const block = { display: 'block' } as object

const alignmentNames = ['alignItems', 'justifyContent', 'flexDirection', 'flexWrap', 'gap', 'rowGap', 'columnGap'] as const

/** Returns the style of the element around the rows. Copies the alignment from `contentStyle`, so that it reaches the rows. */
function rowsStyle(contentStyle: ComponentProps<typeof ScrollView>['contentContainerStyle'], isHorizontal: boolean): object {
  const content = StyleSheet.flatten(contentStyle) ?? {}
  const alignment = alignmentNames.filter(name => content[name] !== undefined).map(name => [name, content[name]])
  if (!alignment.length && !isHorizontal) return block
  return { alignSelf: 'stretch', flexDirection: isHorizontal ? 'row' : 'column', ...Object.fromEntries(alignment) }
}

interface RowProps extends ViewProps {
  cellKey: string
  index: number
  item: unknown
}

function Row({ cellKey, index, item, onLayout, ...props }: RowProps) {
  return <View role="listitem" {...props} onLayout={onLayout && (event => onLayout(withinContent(event)))} />
}

/** Returns a row's position in the whole scrolled content, as in React Native. Browsers measure it from the parent element. */
function withinContent(event: LayoutChangeEvent): LayoutChangeEvent {
  const { layout, target } = event.nativeEvent as typeof event.nativeEvent & { target: HTMLElement }
  const { offsetLeft, offsetTop } = target.parentElement!
  const converted = { ...layout, x: layout.x + offsetLeft, y: layout.y + offsetTop }
  return { ...event, nativeEvent: { ...event.nativeEvent, layout: converted } }
}
