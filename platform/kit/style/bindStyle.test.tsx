import { render } from '@testing-library/react-native'
import { memo, type ReactNode } from 'react'
import { bindStyle, StyleProvider } from './bindStyle'
import type { Style } from './merge'
import { include } from './merge'

/** Creates a component with the style entry `name`. `seen.style` is the style that it receives. */
function probe(name: string, namesFromProps?: (props: any) => string) {
  const seen: { style?: Style } = {}
  const Component = bindStyle(
    name,
    namesFromProps,
  )(({ style, children }: { style?: any; styleName?: string; disabled?: boolean; children?: ReactNode }) => {
    seen.style = style
    return children
  })
  return { Component, seen }
}

const appStyle: Style = {
  grid: { row: { flexDirection: 'row' }, '.selected': { color: 'blue', row: { opacity: 1 } } },
  'x.Grid': {
    [include]: ['grid'],
    page: { paddingTop: 24, '.small-gutter': { margin: 2 } },
    item: { height: 72, width: 72 },
    '.comfortable': { page: { paddingTop: 48 }, '.2-rows': { item: { marginBottom: 24 } } },
    '.2-rows': { item: { height: null } },
  },
  'x.Row': { padding: 15, 'x.Image': { marginRight: 15 } },
  'x.Toolbar': { 'x.Row': { 'x.Icon': { color: 'grey', '.disabled': { color: 'pale' } }, padding: 0 } },
  'x.Icon': { color: 'black', width: 24 },
}

describe('bindStyle', () => {
  const cases: [string, { name?: string; styleName?: string; style?: Style }, Style][] = [
    [
      'contains the chosen variants, whatever their order',
      { styleName: '2-rows comfortable undefined-gutter' },
      {
        row: { flexDirection: 'row' },
        page: { paddingTop: 48, '.small-gutter': { margin: 2 } },
        item: { height: null, width: 72, marginBottom: 24 },
      },
    ],
    [
      'contains the variant that `styleName` chooses from an included style',
      { styleName: 'selected' },
      {
        color: 'blue',
        row: { flexDirection: 'row', opacity: 1 },
        page: { paddingTop: 24, '.small-gutter': { margin: 2 } },
        item: { height: 72, width: 72 },
      },
    ],
    [
      'contains the variant that `styleName` chooses from the `style` prop',
      { name: 'x.Icon', styleName: 'small-gutter', style: appStyle['x.Grid'].page },
      { color: 'black', width: 24, paddingTop: 24, margin: 2 },
    ],
    [
      'can be a list, in which later styles override earlier ones',
      { name: 'x.Icon', style: [{ width: 30 }, [false, { width: 40, color: undefined }]] },
      { color: 'black', width: 40 },
    ],
    ['is empty without a style entry', { name: 'x.Unknown' }, {}],
  ]
  test.each(cases)("the component's style %s", (_, { name = 'x.Grid', ...props }, expected) => {
    const { Component, seen } = probe(name)
    render(
      <StyleProvider style={appStyle}>
        <Component {...props} />
      </StyleProvider>,
    )
    expect(seen.style).toEqual(expected)
  })

  it('a component follows the style rules of all surrounding components', () => {
    const [toolbar, row, icon, image] = ['x.Toolbar', 'x.Row', 'x.Icon', 'x.Image'].map(name => probe(name))
    const disabled = probe('x.Icon', props => (props.disabled ? 'disabled' : ''))
    render(
      <StyleProvider style={appStyle}>
        <toolbar.Component>
          <row.Component style={{ 'x.Image': { width: 9 } }}>
            <icon.Component />
            <disabled.Component disabled />
            <image.Component />
          </row.Component>
        </toolbar.Component>
      </StyleProvider>,
    )
    expect(row.seen.style).toEqual({ padding: 0 })
    expect(icon.seen.style).toEqual({ color: 'grey', width: 24 })
    expect(disabled.seen.style).toEqual({ color: 'pale', width: 24 })
    expect(image.seen.style).toEqual({ marginRight: 15, width: 9 })
  })

  it('a component gets the same style object on each render, as long as nothing has changed', () => {
    const { Component, seen } = probe('x.Icon')
    const part = { margin: 1 }
    const draw = () => (
      <StyleProvider style={appStyle}>
        <Component style={part} />
      </StyleProvider>
    )
    const { rerender } = render(draw())
    const first = seen.style
    rerender(draw())
    expect(seen.style).toBe(first)
  })
})

it('bindStyle keeps the static members of a component, and also works for memoised components', () => {
  const plain = probe('x.Icon').Component
  const flagged = Object.assign(plain, { loginRequired: true })
  const seen: Style[] = []
  const Memoised = bindStyle('x.Row')(
    memo(({ style }: { style?: any }) => {
      seen.push(style)
      return null
    }),
  )
  const Twice = bindStyle('x.Icon')(Memoised)
  render(
    <StyleProvider style={appStyle}>
      <Twice />
    </StyleProvider>,
  )
  expect(seen).toEqual([{ padding: 15, color: 'black', width: 24 }])
  expect((bindStyle('x.Row')(flagged) as typeof flagged).loginRequired).toBe(true)
})
