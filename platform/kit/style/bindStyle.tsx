import { copyStatics } from '@app/framework/screens/copyStatics'
import {
  createContext,
  createElement,
  type FunctionComponent,
  type ReactElement,
  type ReactNode,
  useContext,
  useMemo,
} from 'react'
import type { AnyComponent } from '../components/kitProps'
import { baseTheme } from '../theme/baseTheme'
import { KeyboardSupport } from './KeyboardSupport'
import type { Style } from './merge'
import { createScope, resolve, type Scope } from './scope'
import type { Bound, Stylable, Styled, WithoutStyle } from './sheet'
import { currentVariables } from './variables'

const ScopeContext = createContext<Scope | undefined>(undefined)

let base: { variables: Style; scope: Scope } | undefined

/** Returns the kit's base theme. It applies outside a `StyleProvider`, so components can be rendered without any setup. */
function baseScope(): Scope {
  const variables = currentVariables()
  if (base?.variables !== variables) {
    base = { variables, scope: createScope(baseTheme()) }
  }
  return base.scope
}

/**
 * Gives a component the style entry `name`, merged with the caller's `styleName` and `style`. `namesFromProps` can add style
 * names.
 */
export function bindStyle<const Name extends string>(name: Name, namesFromProps?: (props: any) => string) {
  return <Props extends object = {}>(
    component: FunctionComponent<WithoutStyle<Props> & Styled<Name>>,
  ): Bound<WithoutStyle<Props> & Stylable> =>
    copyStatics(
      component,
      bound(name, props => createElement(component as AnyComponent, props), namesFromProps),
    ) as Bound<WithoutStyle<Props> & Stylable>
}

/**
 * Like `bindStyle`, but faster, for the kit's own views and texts. `draw` is called as a plain function, so it must not use
 * hooks. If `isLeaf` returns true, no styles are passed on to children.
 */
export const bindPlain = <Props extends object>(
  name: string,
  draw: (props: WithoutStyle<Props> & Styled<string>) => ReactElement | null,
  namesFromProps?: (props: any) => string,
  isLeaf?: (props: any) => boolean,
): Bound<Props> => bound(name, draw, namesFromProps, isLeaf)

function bound(
  name: string,
  draw: (props: any) => ReactElement | null,
  namesFromProps?: (props: any) => string,
  isLeaf?: (props: any) => boolean,
) {
  function Bound(props: any) {
    const scope = useContext(ScopeContext) ?? baseScope()
    const added = namesFromProps?.(props)
    const names = added && props.styleName ? `${props.styleName} ${added}` : added || props.styleName
    const resolved = resolve(scope, name, names, props.style)
    const drawn = draw({ ...props, style: resolved.style })
    if (isLeaf?.(props)) return drawn
    // The provider is always rendered, even without rules to pass on. Adding it later would remount the children.
    return <ScopeContext.Provider value={resolved.scope}>{drawn}</ScopeContext.Provider>
  }
  Bound.displayName = name
  return Bound
}

/** Provides the app's style entries to all components inside. While `style` is empty, the base theme applies. */
export function StyleProvider({ style, children }: { style: Style; children: ReactNode }) {
  const scope = useMemo(() => (Object.keys(style).length ? createScope(style) : undefined), [style])
  return (
    <ScopeContext.Provider value={scope}>
      <KeyboardSupport>{children}</KeyboardSupport>
    </ScopeContext.Provider>
  )
}
