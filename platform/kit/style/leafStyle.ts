import type { ImageStyle, TextStyle, ViewStyle } from 'react-native'
import { StyleSheet } from 'react-native'
import type { Style } from './merge'
import { lastingStyles } from './scope'

type Property = keyof (ViewStyle & TextStyle & ImageStyle)

/**
 * Properties that set several others, such as "margin". In browsers, they must come first, or they would override "marginTop".
 */
const general = [
  'margin',
  'marginBlock',
  'marginInline',
  'marginVertical',
  'marginHorizontal',
  'padding',
  'paddingBlock',
  'paddingInline',
  'paddingVertical',
  'paddingHorizontal',
  'inset',
  'insetBlock',
  'insetInline',
  'borderWidth',
  'borderColor',
  'borderBlockColor',
  'borderRadius',
  'flex',
  'gap',
] as const satisfies Property[]

const special = {
  alignContent: true,
  alignItems: true,
  alignSelf: true,
  aspectRatio: true,
  backfaceVisibility: true,
  backgroundColor: true,
  borderBlockEndColor: true,
  borderBlockStartColor: true,
  borderBottomColor: true,
  borderBottomEndRadius: true,
  borderBottomLeftRadius: true,
  borderBottomRightRadius: true,
  borderBottomStartRadius: true,
  borderBottomWidth: true,
  borderCurve: true,
  borderEndColor: true,
  borderEndEndRadius: true,
  borderEndStartRadius: true,
  borderEndWidth: true,
  borderLeftColor: true,
  borderLeftWidth: true,
  borderRightColor: true,
  borderRightWidth: true,
  borderStartColor: true,
  borderStartEndRadius: true,
  borderStartStartRadius: true,
  borderStartWidth: true,
  borderStyle: true,
  borderTopColor: true,
  borderTopEndRadius: true,
  borderTopLeftRadius: true,
  borderTopRightRadius: true,
  borderTopStartRadius: true,
  borderTopWidth: true,
  bottom: true,
  boxShadow: true,
  boxSizing: true,
  color: true,
  columnGap: true,
  cursor: true,
  direction: true,
  display: true,
  elevation: true,
  end: true,
  experimental_backgroundImage: true,
  experimental_backgroundPosition: true,
  experimental_backgroundRepeat: true,
  experimental_backgroundSize: true,
  filter: true,
  flexBasis: true,
  flexDirection: true,
  flexGrow: true,
  flexShrink: true,
  flexWrap: true,
  fontFamily: true,
  fontSize: true,
  fontStyle: true,
  fontVariant: true,
  fontWeight: true,
  height: true,
  includeFontPadding: true,
  insetBlockEnd: true,
  insetBlockStart: true,
  insetInlineEnd: true,
  insetInlineStart: true,
  isolation: true,
  justifyContent: true,
  left: true,
  letterSpacing: true,
  lineHeight: true,
  marginBlockEnd: true,
  marginBlockStart: true,
  marginBottom: true,
  marginEnd: true,
  marginInlineEnd: true,
  marginInlineStart: true,
  marginLeft: true,
  marginRight: true,
  marginStart: true,
  marginTop: true,
  maxHeight: true,
  maxWidth: true,
  minHeight: true,
  minWidth: true,
  mixBlendMode: true,
  objectFit: true,
  opacity: true,
  outlineColor: true,
  outlineOffset: true,
  outlineStyle: true,
  outlineWidth: true,
  overflow: true,
  overlayColor: true,
  paddingBlockEnd: true,
  paddingBlockStart: true,
  paddingBottom: true,
  paddingEnd: true,
  paddingInlineEnd: true,
  paddingInlineStart: true,
  paddingLeft: true,
  paddingRight: true,
  paddingStart: true,
  paddingTop: true,
  pointerEvents: true,
  position: true,
  resizeMode: true,
  right: true,
  rowGap: true,
  shadowColor: true,
  shadowOffset: true,
  shadowOpacity: true,
  shadowRadius: true,
  start: true,
  textAlign: true,
  textAlignVertical: true,
  textDecorationColor: true,
  textDecorationLine: true,
  textDecorationStyle: true,
  textShadowColor: true,
  textShadowOffset: true,
  textShadowRadius: true,
  textTransform: true,
  tintColor: true,
  top: true,
  transform: true,
  transformOrigin: true,
  userSelect: true,
  verticalAlign: true,
  width: true,
  writingDirection: true,
  rotation: true,
  scaleX: true,
  scaleY: true,
  transformMatrix: true,
  translateX: true,
  translateY: true,
  zIndex: true,
} satisfies Partial<Record<Property, true>>

/**
 * True if the browser supports `overflow: clip`. With `hidden`, focusing an element can scroll the box, and customers can't
 * scroll it back.
 */
const canClip = globalThis.CSS?.supports('overflow', 'clip')

const leaves = new WeakMap<Style, Style>()
const nothing: Style = {}

/** Returns only the properties that a React Native view accepts. The kit's styles also contain other values. */
export function leafStyle(style: Style | null | undefined): Style {
  if (!style) return nothing // The style entry doesn't have this part, or has removed it with null.
  let leaf = leaves.get(style)
  if (!leaf) {
    leaf = pickLeaf(style)
    if (lastingStyles.has(style)) leaf = StyleSheet.create({ leaf }).leaf as Style
    leaves.set(style, leaf)
  }
  return leaf
}

function pickLeaf(style: Style): Style {
  const leaf: Style = {}
  for (const property of general) {
    if (isSet(style[property])) leaf[property] = style[property]
  }
  // In browsers, `flex: 0` gives a box no height instead of the height of its content.
  if (leaf.flex === 0) {
    delete leaf.flex
    leaf.flexGrow = 0
    leaf.flexShrink = 0
  }
  for (const property of Object.keys(style)) {
    if (Object.hasOwn(special, property) && isSet(style[property])) leaf[property] = style[property]
  }
  // With `hidden`, browsers could still scroll the box. The minimum size of 0 lets the box be smaller than its content.
  if (leaf.overflow === 'hidden' && canClip)
    Object.assign(leaf, { overflow: 'clip', minWidth: leaf.minWidth ?? 0, minHeight: leaf.minHeight ?? 0 })
  return leaf
}

const isSet = (value: unknown) => value !== undefined && value !== null && !Number.isNaN(value)
