import { type ComponentProps, createContext, type ReactElement, useContext } from 'react'
import { type LayoutChangeEvent, Platform, ScrollView, StyleSheet, View, type ViewProps } from 'react-native'

/** The direction of the list around, which scrolls for those inside it. */
const OuterList = createContext<boolean | undefined>(undefined)

/**
 * A browser's screen reader says how many rows there are: they stand in a list of their own, between header and footer.
 * Phones count them by themselves.
 */
export function useListRole(isHorizontal = false) {
  const isInner = useContext(OuterList) === isHorizontal
  return Platform.OS === 'web' && !isInner ? listRole : undefined
}

const listRole = { renderScrollComponent: (props: object) => <Scroll {...props} />, CellRendererComponent: Row }

/** How React Native names what it draws beside the rows. */
const above = ['$header', '$empty']
const below = ['$footer']

function Scroll({ children, contentContainerStyle, ...props }: ComponentProps<typeof ScrollView>) {
  const parts = children as ReactElement[]
  const named = (keys: string[]) => parts.filter(({ key }) => keys.includes(String(key)))
  const rows = parts.filter(({ key }) => ![...above, ...below].includes(String(key)))
  const isHorizontal = Boolean(props.horizontal)
  const style = placeRows(contentContainerStyle, isHorizontal)
  return (
    <OuterList value={isHorizontal}>
      {/* Without rows the view in their place may want to fill the list. */}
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

/** A browser lays out rows that only follow one another several times faster than a flexible column, which looks the same then. */
const block = { display: 'block' } as object

const placing = ['alignItems', 'justifyContent', 'flexDirection', 'flexWrap', 'gap', 'rowGap', 'columnGap'] as const

/** Rows stand in their list as they would directly in the content. */
function placeRows(contentStyle: ComponentProps<typeof ScrollView>['contentContainerStyle'], isHorizontal: boolean): object {
  const content = StyleSheet.flatten(contentStyle) ?? {}
  const own = placing.filter(name => content[name] !== undefined).map(name => [name, content[name]])
  if (!own.length && !isHorizontal) return block
  return { alignSelf: 'stretch', flexDirection: isHorizontal ? 'row' : 'column', ...Object.fromEntries(own) }
}

interface RowProps extends ViewProps {
  cellKey: string
  index: number
  item: unknown
}

function Row({ cellKey, index, item, onLayout, ...props }: RowProps) {
  return <View role="listitem" {...props} onLayout={onLayout && (event => onLayout(inContent(event)))} />
}

/** React Native asks where a row stands in all that scrolls. */
function inContent(event: LayoutChangeEvent): LayoutChangeEvent {
  const { layout, target } = event.nativeEvent as typeof event.nativeEvent & { target: HTMLElement }
  const { offsetLeft, offsetTop } = target.parentElement!
  const inAll = { ...layout, x: layout.x + offsetLeft, y: layout.y + offsetTop }
  return { ...event, nativeEvent: { ...event.nativeEvent, layout: inAll } }
}
