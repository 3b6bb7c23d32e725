import { type FlatListProps, Platform, StyleSheet } from 'react-native'

const placing = ['alignItems', 'justifyContent', 'flexDirection', 'flexWrap', 'gap', 'rowGap', 'columnGap'] as const

const block = { display: 'block' } as object

/** A browser lays out rows that only follow one another several times faster than a flexible column, which looks the same then. */
export function asPlainColumn<Props extends Partial<FlatListProps<any>>>(props: Props): Props {
  const { data, horizontal, contentContainerStyle } = props
  const content = StyleSheet.flatten(contentContainerStyle) ?? {}
  // Without rows the view in their place may want to fill the list.
  if (Platform.OS !== 'web' || !data?.length || horizontal || placing.some(name => content[name] !== undefined)) return props
  return { ...props, contentContainerStyle: [contentContainerStyle, block] }
}
