import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { Device, Props, ShadowNode } from '../types'
import { runsOf } from './layout'
import type { Screen } from './screen'
import { type Fonts, fontFolder } from './text'
import { vectorOf } from './vectors'
import { isInput, isModal, isScroll, isTakenOut, isText, propsOf, shownOf } from './views'

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** Returns a colour for CSS. React Native sends colours as numbers, in the order alpha, red, green, blue. */
export function colourOf(value: unknown): string | undefined {
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined
  const [a, r, g, b] = [value >>> 24, (value >> 16) & 255, (value >> 8) & 255, value & 255]
  return `rgba(${r},${g},${b},${(a / 255).toFixed(3)})`
}

/** Supports gradients from top to bottom and from left to right. */
function gradientOf({ colors, locations, startPoint, endPoint }: Props): string {
  const stops = colors.map((colour: number, i: number) =>
    locations ? `${colourOf(colour)} ${locations[i] * 100}%` : colourOf(colour),
  )
  return `linear-gradient(to ${endPoint?.[0] > startPoint?.[0] ? 'right' : 'bottom'},${stops})`
}

/** Draws the laid-out elements as a web page of positioned boxes and lines of text, for a screenshot. */
export function drawPage(screen: Screen, fonts: Fonts, device: Device): string {
  const { width, height, insets, assets, platform, statusBar = 'default' } = device
  const { root, modals } = screen.layers()

  /**
   * Returns the address of a picture's file. Android stores the bundle's pictures in folders by pixel density, and the app only
   * names the file.
   */
  function addressOf(value: any): string | undefined {
    const uri = [value].flat()[0]?.uri ?? value
    if (typeof uri !== 'string' || /^(https?|data|file):/.test(uri)) return uri
    const folders = readdirSync(assets).map(name => join(assets, name, `${uri}.png`))
    const file = folders.find(existsSync)
    return file && pathToFileURL(file).href
  }

  function imageOf({ family, box }: ShadowNode, props: Props): string {
    const picture = family.view.includes('Image') && addressOf(props.source ?? props.src)
    if (!picture) return ''
    const fits: Record<string, string> = { contain: 'contain', stretch: '100% 100%', fill: '100% 100%', center: 'auto' }
    const fit = fits[props.resizeMode ?? props.contentFit] ?? 'cover'
    // iOS draws a picture inside the element's padding. Android ignores the padding.
    const padding = (side: string, limit: number) => Math.min(limit / 2, Number(props[`padding${side}`] ?? props.padding) || 0)
    const isInset = platform === 'ios' && family.view === 'RCTImageView'
    const inset = isInset ? `${padding('Vertical', box!.height)}px ${padding('Horizontal', box!.width)}px` : 0
    const tint = colourOf(props.tintColor)
    const paint = tint
      ? `background:${tint};mask:url('${picture}') center/${fit} no-repeat`
      : `background:url('${picture}') center/${fit} no-repeat;border-radius:${radiusOf(props)}`
    return `<div style="inset:${inset};${paint}"></div>`
  }

  function insideOf(node: ShadowNode, props: Props): string {
    const { view, scroll = { x: 0, y: 0 } } = node.family
    if (isText(view) || isInput(view)) return linesOf(node, props, fonts)
    if (view.startsWith('RNSVGSvgView')) return vectorOf(node)
    if (view === 'RNCWebView') return pageOf(props.newSource)
    if (view.endsWith('Switch')) {
      return `<div style="inset:2px;border-radius:20px;background:${props.value || props.on ? '#4a4' : '#bbb'}"></div>`
    }
    if (/ActivityIndicator|ProgressBar/.test(view)) {
      return '<div style="inset:0;border:2px dotted #888;border-radius:50%"></div>'
    }
    const children = shownOf(node)
      .map(child => boxOf(child))
      .join('')
    // Web pages measure the positions of children from the inner edge of the border, phones from its outer edge.
    const [left, top] = [-scroll.x - borderOf(props, 'Left'), -scroll.y - borderOf(props, 'Top')]
    return imageOf(node, props) + (left || top ? `<div style="left:${left}px;top:${top}px">${children}</div>` : children)
  }

  function boxOf(node: ShadowNode, isTopLevel = false): string {
    const { box, family } = node
    const props = propsOf(node)
    if (!box || isTakenOut(props) || (isModal(family.view) && !isTopLevel)) return ''
    const clips = props.overflow === 'hidden' || isScroll(family.view) || props.borderRadius
    const ground = family.view.endsWith('LinearGradient') ? gradientOf(props) : colourOf(props.backgroundColor)
    const look = [
      `left:${isTopLevel ? 0 : box.x}px;top:${isTopLevel ? 0 : box.y}px;width:${box.width}px;height:${box.height}px`,
      `background:${ground ?? 'none'};${bordersOf(props)};border-radius:${radiusOf(props)}`,
      `opacity:${props.opacity ?? 1};z-index:${props.zIndex ?? 'auto'};transform:${transformOf(props.transform) || 'none'}`,
      `overflow:${clips ? 'hidden' : 'visible'};backface-visibility:${props.backfaceVisibility ?? 'visible'}`,
    ]
    return `<div data-view="${family.view}" style="${look.join(';')}">${insideOf(node, props)}</div>`
  }

  const faces = fonts.faces.map(
    ({ name }) => `@font-face{font-family:'${name}';src:url('${pathToFileURL(join(fontFolder, `${name}.ttf`)).href}')}`,
  )
  const content = root.map(node => boxOf(node)).join('') + modals.map(node => boxOf(node, true)).join('')
  // Draws the system's clock and the bar at the bottom. The clock is light or dark, as the app has requested.
  const signs = statusBar.startsWith('light') ? '#fff' : '#000'
  const bars = `<div style="left:24px;top:${insets.top / 2 - 9}px;font:600 15px sans-serif;color:${signs};z-index:99999">9:41</div>
<div style="left:${width / 2 - 70}px;bottom:8px;width:140px;height:5px;border-radius:3px;background:#888;z-index:99999"></div>`
  return `<!doctype html><meta charset="utf8"><style>${faces.join('')}
body{margin:0;text-rendering:geometricPrecision;font-kerning:none}div,span{position:absolute;box-sizing:border-box}span{white-space:pre}svg{position:absolute;left:0;top:0}</style>
<div style="left:0;top:0;width:${width}px;height:${height}px;overflow:hidden;background:#fff">${content}${bars}</div>`
}

const pageOf = ({ uri = '', html = '' }: Props = {}) =>
  `<iframe ${uri ? `src="${escapeHtml(uri)}"` : `srcdoc="${escapeHtml(html)}"`} style="width:100%;height:100%;border:0"></iframe>`

function linesOf(node: ShadowNode, props: Props, fonts: Fonts): string {
  const { width, height } = node.box!
  const isField = isInput(node.family.view)
  const typed = String(props.text || props.value || '')
  const field = props.secureTextEntry ? '•'.repeat(typed.length) : typed
  const hint = { text: props.placeholder || '', style: { ...props, color: props.placeholderTextColor ?? '#a9a9a9' } }
  const runs = isField ? [field ? { text: field, style: props } : hint] : runsOf(node, () => {})
  const [left, right] = [paddingOf(props, 'Left', 'Horizontal'), paddingOf(props, 'Right', 'Horizontal')]
  const room = width - left - right
  const { lines, height: used, isCut } = fonts.lay(runs, room + 0.5, props)
  let y = Math.max(paddingOf(props, 'Top', 'Vertical'), isField && !startsAtTop(node, props) ? (height - used) / 2 : 0)
  const rows = lines.map((line, index) => {
    const shift = props.textAlign === 'center' ? (room - line.width) / 2 : props.textAlign === 'right' ? room - line.width : 0
    const spans = line.parts.map(({ text, style, x, width: w }) => {
      const look = [
        `left:${left + shift + x}px;top:${y}px;width:${w + 1}px`,
        `font:${fonts.sizeOf(style)}px/${line.height}px '${fonts.faceOf(style).name}'`,
        `color:${colourOf(style.color) ?? '#000'};letter-spacing:${fonts.spacingOf(style)}px`,
        `text-decoration:${style.textDecorationLine ?? 'none'}`,
      ]
      return `<span style="${look.join(';')}">${escapeHtml(text)}</span>`
    })
    if (isCut && index === lines.length - 1) spans.push(`<span style="left:${left + shift + line.width}px;top:${y}px">…</span>`)
    y += line.height
    return spans.join('')
  })
  return rows.join('')
}

/** Whether a field's text starts at the top. By default, Android centres it, even in fields with several lines. */
const startsAtTop = ({ family }: ShadowNode, { multiline, textAlignVertical, verticalAlign }: Props) =>
  multiline && (!family.view.startsWith('Android') || (textAlignVertical ?? verticalAlign) === 'top')

const paddingOf = (props: Props, side: string, both: string) =>
  Number(props[`padding${side}`] ?? props[`padding${both}`] ?? props.padding) || 0

function radiusOf(props: Props): string {
  const corners = [
    props.borderTopLeftRadius ?? props.borderTopStartRadius,
    props.borderTopRightRadius ?? props.borderTopEndRadius,
    props.borderBottomRightRadius ?? props.borderBottomEndRadius,
    props.borderBottomLeftRadius ?? props.borderBottomStartRadius,
  ].map(corner => corner ?? props.borderRadius ?? 0)
  return corners.map(value => (typeof value === 'number' ? `${value}px` : value)).join(' ')
}

const borderOf = (props: Props, side: string): number => props[`border${side}Width`] ?? props.borderWidth ?? 0

function bordersOf(props: Props): string {
  const border = (side: string) => {
    const colour = colourOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000'
    return `border-${side.toLowerCase()}:${borderOf(props, side)}px ${props.borderStyle ?? 'solid'} ${colour}`
  }
  return ['Top', 'Right', 'Bottom', 'Left'].map(border).join(';')
}

const unitOf = (step: string) => (step.startsWith('translate') ? 'px' : /^(rotate|skew)/.test(step) ? 'rad' : '')

function transformOf(steps: unknown): string {
  const css = ([name, value]: [string, unknown]) => {
    if (name === 'matrix') return `matrix3d(${value})`
    return name === 'perspective' ? '' : `${name}(${value}${typeof value === 'number' ? unitOf(name) : ''})`
  }
  return Array.isArray(steps) ? steps.flatMap(step => Object.entries(step).map(css)).join(' ') : ''
}
