import { platform } from '@app/device/platform'
import { type Entries, include, scaled, sized, withAlpha } from '@app/kit'
import { ext } from '../names'
import { itemColour, scoped } from './variables'

const textSizes = { 'small-text': sized(15), 'medium-text': sized(25), 'large-text': sized(40) }

const icon = (size: number) => ({ icon: { width: size, height: size } })

const shadow = { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 }

/**
 * Returns whether the items' background is half transparent, as in most themes. A picture behind the items then shows through, so
 * light titles need a shadow.
 */
const isHalfTransparent = () => scoped('subNavItemBackground')?.startsWith('rgba') ?? true

/** Returns the colours for items with a picture. Opaque item colours aren't used, because they would hide the picture. */
const onPictures = () =>
  isHalfTransparent()
    ? { background: scoped('subNavItemBackground'), title: scoped('subNavItemColor') }
    : { background: scoped('imageOverlayColor'), title: scoped('imageOverlayTextColor') }

const stretched = { flex: 1, alignSelf: 'stretch' }

/** Styles that all folder layouts have in common. */
const shared = {
  icon: {},
  notificationBadge: {},
  // The scroll view must be as high as the screen. If it were as high as its content, it wouldn't scroll.
  scrollView: stretched,
  // Stretches only the background picture (".fill-parent"), not the items' icons.
  backgroundWrapper: { ...stretched, 'brivola.ui.Image': { '.fill-parent': { [include]: ['fillParent'] } } },
}

function subNavigation() {
  return {
    ...shared,
    page: { [include]: ['alignmentVariants'] },
    item: { backgroundColor: scoped('subNavItemBackground') },
    icon: { tintColor: scoped('subNavItemColor'), width: 24, height: 24 },
    text: { color: scoped('subNavItemColor'), ...(isHalfTransparent() && shadow) },
    '.main-navigation': { [include]: ['mainNavigation'] },
    '.text-hidden': {},
    '.small-icon': icon(24),
    '.medium-icon': icon(36),
    '.large-icon': icon(48),
    '.extraLarge-icon': icon(60),
    '.xxl-icon': icon(70),
    '.xxxl-icon': icon(80),
    '.xxxxl-icon': icon(90),
  }
}

const underIcon = (marginTop: number, paddingTop: number, paddingBottom: number, fontSize: number) => ({
  text: { height: 'auto', marginTop, paddingTop, paddingBottom, fontSize },
})

/** Styles a cell for icons of this size. */
const around = (iconSize: number) => ({
  item: { width: Math.max(iconSize, 72) },
  iconContainer: { width: iconSize, height: iconSize, marginTop: 4 },
})

function iconGrid() {
  const vertical = scoped('gridItemVerticalGutter')
  const horizontal = scoped('gridItemHorizontalGutter')
  const tight = { page: { paddingTop: vertical, rowGap: 8 }, row: { paddingRight: horizontal } }
  const between = (marginBottom: number) => ({ item: { marginBottom } })
  return {
    [include]: ['subNavigation'] as const,
    page: { paddingTop: vertical, paddingHorizontal: 1, rowGap: horizontal },
    row: {
      paddingRight: horizontal,
      flexDirection: 'row',
      '.left-alignment': {},
      '.center-alignment': {},
      '.right-alignment': { justifyContent: 'flex-end' },
    },
    item: { flexDirection: 'column', alignItems: 'center', width: 72, marginLeft: horizontal, marginBottom: 0, height: null },
    iconContainer: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
    icon: {},
    text: { marginBottom: 12, maxWidth: 72, flex: -1, paddingHorizontal: 2 },
    'small-text': { ...sized(11), ...(platform.os === 'ios' && platform.tablet && { paddingTop: 8 }) },
    'medium-text': sized(15),
    'large-text': sized(20),
    '.text-hidden': between(44),
    '.comfortable': {
      page: { paddingTop: 48, rowGap: 0 },
      row: { paddingRight: 48 },
      '.2-rows': between(24),
      '.3-rows': between(24),
      '.4-rows': between(24),
      '.5-rows': between(12),
      '.6-rows': tight,
      '.2-columns': { item: { marginLeft: 48 } },
      '.3-columns': { item: { marginLeft: 36 } },
      '.4-columns': tight,
    },
    '.extraLarge-icon': underIcon(6, 4, 4, 11),
    '.xxl-icon': { ...underIcon(8, 6, 6, 12), ...around(70) },
    '.xxxl-icon': { ...underIcon(12, 8, 8, 13), ...around(80) },
    '.xxxxl-icon': { ...underIcon(16, 8, 10, 14), ...around(90) },
  }
}

/** Styles a list without a background picture. Half-transparent items would look grey, so they get the tab bar's colours. */
function withoutPicture() {
  if (!isHalfTransparent()) return {}
  const color = scoped('text.color')
  return {
    item: { backgroundColor: scoped('mainNavItemBackground') },
    icon: { tintColor: color },
    text: { color, textShadowColor: 'transparent' },
    chevron: { color: withAlpha(color, 0.5) },
  }
}

/** Styles rows with icon, title and chevron. */
export function listRows() {
  const gutter = scoped('mediumGutter')
  const centred = { alignItems: 'center', justifyContent: 'center' }
  return {
    [include]: ['subNavigation'] as const,
    page: { flexDirection: 'column' },
    item: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 65,
      // Leaves some space above and below the largest icons.
      paddingVertical: 8,
      borderTopWidth: 1,
      borderTopColor: scoped('subNavListBorderColor'),
    },
    iconAndTextContainer: { flexDirection: 'row', alignItems: 'center', flex: 1, paddingLeft: gutter },
    icon: { flex: 0 },
    text: { marginLeft: gutter },
    chevronContainer: { width: 24, height: 24, ...centred, marginRight: 7 },
    chevron: { color: withAlpha(scoped('subNavItemColor'), 0.5) },
    ...textSizes,
    '.in-item-alignment-left': { iconAndTextContainer: { justifyContent: 'flex-start' } },
    '.in-item-alignment-center': { iconAndTextContainer: { justifyContent: 'center' } },
    '.in-item-alignment-right': { iconAndTextContainer: { justifyContent: 'flex-end', paddingRight: gutter } },
    '.large-icon': { item: { minHeight: 80 } },
    '.text-hidden': {},
    '.icon-hidden': { iconAndTextContainer: { paddingLeft: 0 } },
    '.without-picture': withoutPicture(),
  }
}

const list = () => ({
  ...listRows(),
  '.main-navigation': {
    item: { borderTopColor: scoped('mainNavBorderColor') },
    chevron: { color: withAlpha(itemColour('mainNavItemIconColor', 'mainNavItemColor'), 0.5) },
  },
})

/** Leaves space between a title and the edges of its picture, wherever the client places the title. */
const titleOnPicture = (gutter: number) => ({
  flex: 0,
  width: null,
  marginHorizontal: gutter,
  marginVertical: scoped('smallGutter'),
  color: onPictures().title,
  ...shadow,
})

function tileGrid() {
  const edge = (gutter: number) => ({ paddingTop: gutter, paddingHorizontal: gutter })
  // The tiles have no fixed width, so that two of them fit in a row.
  const tile = (margin: number, height: number) => ({ margin, height: scaled(height), width: null })
  return {
    ...shared,
    gridRow: { padding: 0, margin: 0, flex: 0 },
    page: {
      '.small-gutter': edge(2),
      '.medium-gutter': edge(4),
      '.large-gutter': edge(8),
      '.no-gutter': { padding: 0, margin: 0 },
    },
    item: {
      [include]: ['alignmentVariants'],
      width: scaled(188),
      height: scaled(188),
      backgroundColor: onPictures().background,
      '.small-gutter': tile(2, 179),
      '.medium-gutter': tile(4, 173),
      '.large-gutter': tile(8, 161),
      '.no-gutter': { margin: 0 },
    },
    text: titleOnPicture(scoped('smallGutter')),
    ...textSizes,
    backgroundImage: { resizeMode: 'cover' },
  }
}

function cardList() {
  const edge = (gutter: number) => ({ paddingTop: gutter, paddingHorizontal: gutter })
  return {
    ...shared,
    page: {
      flexDirection: 'column',
      '.small-gutter': edge(8),
      '.medium-gutter': edge(16),
      '.large-gutter': edge(24),
      '.full-width': { paddingHorizontal: 0 },
      '.no-gutter': {},
    },
    item: {
      [include]: ['alignmentVariants'],
      '.small-gutter': { marginBottom: 8 },
      '.medium-gutter': { marginBottom: 16 },
      '.large-gutter': { marginBottom: 24 },
      '.no-gutter': {},
      heights: { small: 0.33, medium: 0.5, large: 0.625 },
      backgroundColor: onPictures().background,
    },
    text: titleOnPicture(scoped('mediumGutter')),
    ...textSizes,
  }
}

export const folderStyles = {
  subNavigation,
  [ext('IconGrid')]: iconGrid,
  [ext('List')]: list,
  [ext('TileGrid')]: tileGrid,
  [ext('CardList')]: cardList,
} satisfies Entries
