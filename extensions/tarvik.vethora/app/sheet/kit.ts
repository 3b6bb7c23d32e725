import { platform } from '@app/device/platform'
import {
  type Entries,
  fontOf,
  getFontStyles,
  include,
  LINEHEIGHT_FACTOR,
  scaled,
  shadeColour,
  sized,
  textFont,
  textStyle,
  variable,
  withAlpha,
} from '@app/kit'
import { listRows } from 'brivola.navigation/app/look/folders'
import { tabBarItem as navigationTab } from 'brivola.navigation/app/look/mainNavigation'
import { StyleSheet } from 'react-native'
import { sharedValues } from './shared'

const centred = { alignItems: 'center', justifyContent: 'center' }
const boldOf = (name: string) => getFontStyles(variable(`${name}.fontFamily`), '700')

function button() {
  const { buttonBorderRadius, buttonBorderWidth, buttonHeight } = sharedValues()
  const frame = { borderRadius: buttonBorderRadius, borderWidth: buttonBorderWidth }
  return {
    'brivola.ui.Text': { margin: 0, letterSpacing: 0, textAlign: 'center' },
    '.general': frame,
    '.sm-vrel-button': { minHeight: buttonHeight - 10 },
    '.md-vrel-button': { minHeight: buttonHeight },
    '.lg-vrel-button': { minHeight: buttonHeight + 8 },
    '.full-width': { flex: 1, ...frame, minHeight: buttonHeight, 'brivola.ui.Icon': { width: 16, height: 16 } },
  }
}

const text = () => ({ ...textStyle('text'), ...fontOf('text') })

const dropDown = {
  'brivola.ui.DropDownMenu': () => ({
    '.horizontal': {
      horizontalContainer: { minHeight: variable('text.fontSize') + 30 },
      selectedOption: { 'brivola.ui.Text': { ...text(), textAlign: 'center' } },
    },
    '.clear': { horizontalContainer: { backgroundColor: variable('backgroundColor') } },
    '.left': { horizontalContainer: { justifyContent: 'flex-start' } },
  }),
  'brivola.ui.DropDownModal': () => ({
    modalItem: { 'brivola.ui.Text': text() },
    selectedModalItem: { 'brivola.ui.Text': { ...text(), ...textFont('700') } },
  }),
} satisfies Entries

/** Returns only font and line height, because size and colour come from the kit. */
const spaced = (name: string) => ({
  lineHeight: variable(`${name}.fontSize`) * LINEHEIGHT_FACTOR,
  ...fontOf(name),
})
const spacedWithBold = (name: string) => ({ ...spaced(name), '.bold-font': boldOf(name) })

const attachment = () => ({ gallery: { container: { height: scaled(130) } }, video: { container: { width: 300 } } })

function simpleHtml() {
  const text = { color: variable('text.color'), fontSize: variable('text.fontSize') }
  return {
    baseFontStyle: { [include]: ['htmlBaseFontStyle'] },
    baseFont: { ...textStyle('text'), ...fontOf('text') },
    container: { padding: variable('mediumGutter') },
    prefix: { ...text, ...textFont('normal') },
    tags: { [include]: ['htmlTags'] },
    'bv-attachment': attachment(),
    table: {
      fitContainerWidth: true,
      fitContainerHeight: true,
      cellPaddingEm: 0.25,
      borderWidthPx: 0.25,
      linkColor: variable('links.color'),
      thBorderColor: '#E1E1E1',
      tdBorderColor: '#E1E1E1',
      thOddBackground: '#F3F3F3',
      thEvenBackground: '#F3F3F3',
      thOddColor: variable('title.color'),
      thEvenColor: variable('title.color'),
      trOddBackground: variable('paperColor'),
      trEvenBackground: variable('paperColor'),
      trOddColor: text.color,
      trEvenColor: text.color,
    },
    tableCss: 'th, td { text-align: left } th { border-bottom: 2px solid #343434 !important }',
  }
}

/** Returns the space below a tab's title, which shrinks as the title grows. */
const belowTitle = (height: number) => Math.min(11, Math.max(0, 26 - height))

function tabBarItem() {
  const name = 'brivola.navigation.tabbarItemText'
  const fontSize = variable(`${name}.fontSize`)
  const font = fontOf(name)
  const tab = navigationTab()
  const title = sized(fontSize)
  return {
    ...tab,
    text: { ...tab.text, ...font },
    '.icon-and-text': { icon: { marginTop: 8 }, text: { marginBottom: belowTitle(title.lineHeight), ...font, ...title } },
    notificationBadge: { [include]: ['notificationBadge'] },
  }
}

function list() {
  const rows = listRows()
  // Higher than other lines: a title is cut off at its edge, and letters such as "g" reach further down in Open Sans.
  const lineHeight = variable('text.fontSize') * LINEHEIGHT_FACTOR + 2
  return {
    ...rows,
    text: { ...rows.text, lineHeight, ...sharedValues().navigationListTextStyle },
    notificationBadge: { [include]: ['notificationBadge'] },
  }
}

function groupedList() {
  const rows = list()
  return {
    ...rows,
    item: { ...rows.item, borderTopWidth: 0, backgroundColor: null },
    group: {},
    scrollViewContentContainerStyle: {},
  }
}

function emptyStateView() {
  const content = (width: number) => ({
    'brivola.ui.View': {
      'brivola.ui.Subtitle': { marginTop: variable('mediumGutter'), width, ...fontOf('text') },
      'brivola.ui.View': {
        '.anchor-bottom': { position: 'absolute', bottom: 0 },
        '.icon-placeholder': { width: 62, height: 62, borderRadius: 31, backgroundColor: shadeColour(0.1), ...centred },
      },
    },
  })
  return { ...content(variable('sizes.window.width') - 50), '.wide-subtitle': content(180) }
}

const wiggleAnimation = { paddingHorizontal: 0 }

/** Styles of components defined by the kit and the navigation. */
export const kitEntries = {
  'brivola.ui.Button': button,
  ...dropDown,
  'brivola.ui.Heading': () => spacedWithBold('heading'),
  'brivola.ui.Title': () => spacedWithBold('title'),
  'brivola.ui.Subtitle': () => spacedWithBold('subtitle'),
  'brivola.ui.Caption': () => spaced('caption'),
  'brivola.ui.Text': () => ({ ...fontOf('text'), '.bold-font': boldOf('text') }),
  'brivola.ui.Html': () => ({
    a: { text: { ...textFont('700'), color: variable('title.color'), textDecorationColor: variable('title.color') } },
    'bv-attachment': attachment(),
  }),
  'brivola.ui.SimpleHtml': simpleHtml,
  'brivola.ui.Lightbox': () => ({ 'brivola.ui.Image': { '.preview': { [include]: ['lightboxImage'] } } }),
  'brivola.navigation.TabBarItem': tabBarItem,
  'brivola.navigation.Drawer': () => ({
    menu: { backgroundColor: variable('brivola.navigation.mainNavBackground'), width: variable('sizes.window.width') * 0.8 },
  }),
  'brivola.navigation.List': list,
  'brivola.navigation.GroupedList': groupedList,
  'brivola.ui.EmptyStateView': emptyStateView,
  'brivola.ui.TextInput': () => ({
    color: variable('text.color'),
    height: variable('text.fontSize') + 40,
    paddingHorizontal: 15,
    paddingVertical: 4,
    selectionColor: withAlpha(variable('text.color'), 0.4),
    wiggleAnimation,
  }),
  // On Android, the view below the divider can cover its thin line.
  'brivola.ui.Divider': () =>
    platform.os === 'android' ? { '.visibility-fix': { marginBottom: 2 * StyleSheet.hairlineWidth } } : {},
  'brivola.ui.FormGroup': () => ({
    'brivola.ui.View': {
      'brivola.ui.TextInput': { height: variable('text.fontSize') + 30, paddingVertical: 4, wiggleAnimation },
    },
  }),
} satisfies Entries
