import { type ComponentProps, createContext, type ReactElement, useContext } from 'react'
import { type LayoutChangeEvent, Platform, ScrollView, StyleSheet, View, type ViewProps } from 'react-native'

/** True inside a horizontal list, false inside a vertical one. Inside a list with the same direction, a list doesn't scroll. */
const OuterList = createContext<boolean | undefined>(undefined)

/**
 * Returns props that separate a list's rows from its header and footer, so that screen readers in browsers announce the correct
 * number of rows.
 */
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
      {/* Only lists with rows get the block layout. With it, the view for empty lists wouldn't fill the space. */}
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

/**
 * Returns the style of the element around the rows. The rows aren't direct children of the list, so the alignment in
 * `contentStyle` must be repeated here.
 */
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

/**
 * Converts a row's position: browsers measure it from the element around the rows, React Native from the start of the whole
 * scrolled content.
 */
function withinContent(event: LayoutChangeEvent): LayoutChangeEvent {
  const { layout, target } = event.nativeEvent as typeof event.nativeEvent & { target: HTMLElement }
  const { offsetLeft, offsetTop } = target.parentElement!
  const converted = { ...layout, x: layout.x + offsetLeft, y: layout.y + offsetTop }
  return { ...event, nativeEvent: { ...event.nativeEvent, layout: converted } }
}
