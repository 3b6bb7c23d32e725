import { isRecord } from '@app/resources'
import type { ComponentType, ReactElement } from 'react'
import { PartBoundary } from './ErrorBoundary'
import { memoWithTexts } from './memoWithTexts'

/** A component on a configured screen, with the components inside it. */
export interface TreeNode {
  id?: string
  /** Name of the component, by which it is found in the registry. */
  name: string
  props?: { children?: TreeNode | TreeNode[]; [setting: string]: any }
}

/** Data that a component needs. If several components name the same data, it is loaded only once. */
export interface TreeDependency {
  name: string
  func: () => unknown
  /** True if the screen must reload the data when the customer's points change. */
  showsPoints?: boolean
  /** True for web pages. They don't reload when the customer returns to the screen, because that would discard what they have typed. */
  isWebPage?: boolean
}

/** Props that every component on a configured screen receives in addition to its settings. */
export interface TreeComponentProps {
  /** Reports the data that the component needs. The screen loads it at once, and again when the customer pulls to refresh. */
  componentMounted?: (shouldRender: boolean, dependencies?: TreeDependency[]) => void
  /** Reports whether the component has something to show. If no component has, the screen shows a message. */
  reportData?: (hasData: boolean) => void
  /** Reloads all data of the screen that failed to load. */
  tryAgain?: () => Promise<void>
  testID?: string
}

interface Place {
  index: number
  /** Path of the surrounding component, such as "1.Box". */
  parentPath?: string
  testID?: string
}

type Drawn = ReactElement<any> | null

const isNode = (value: unknown): value is TreeNode => isRecord(value)

/** Removes settings without a value, so that they don't override default values or the props that all components get. */
const withoutMissing = (settings: object) =>
  Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null && value !== undefined))

/** Renders a single component. If its settings are wrong and it fails, the rest of the screen stays. */
const Part = memoWithTexts(({ Component, ...props }: { Component: ComponentType<any>; [prop: string]: unknown }) => (
  <PartBoundary>
    <Component {...props} />
  </PartBoundary>
))

/** Returns whether at least one of the components is known, so that the screen has something to show. */
export const isDrawable = (components: unknown, registry: Record<string, ComponentType<any>>): boolean =>
  Array.isArray(components) && components.some(node => isNode(node) && Object.hasOwn(registry, String(node.name)))

/** Returns additional props for a component, which override its settings. Returns undefined to leave the component out. */
type Bind = (path: string, node: TreeNode) => object | undefined
const bindNothing: Bind = () => ({})

/**
 * Returns a function that renders the components described by the client's settings. Components that aren't in the registry are
 * left out, with everything inside them, and their names are passed to `onUnknown`.
 */
export function createGenericTreeParser(
  registry: Record<string, ComponentType<any>>,
  extraProps: object = {},
  onUnknown: (name: string) => void = () => {},
  bind: Bind = bindNothing,
) {
  function parseChildren(children: unknown, parentPath: string): Drawn[] | Drawn | undefined {
    const parse = (child: unknown, index: number) =>
      isNode(child) ? parseGenericTree({ ...child, index, parentPath, testID: String(child.id ?? '') }) : null
    if (Array.isArray(children)) return children.map(parse)
    return isNode(children) ? parse(children, 0) : undefined
  }

  function parseGenericTree(node: TreeNode & Place): Drawn {
    const { name, index, props, parentPath = '', testID = '' } = node
    if (!Object.hasOwn(registry, String(name))) {
      if (name) onUnknown(name)
      return null
    }
    const path = `${parentPath && `${parentPath}.`}${index}.${name}`
    const bound = bind(path, node)
    if (!bound) return null
    const { children, ...settings } = isRecord(props) ? props : {}
    return (
      <Part key={path} testID={testID} {...extraProps} {...withoutMissing(settings)} {...bound} Component={registry[name]!}>
        {parseChildren(children, path)}
      </Part>
    )
  }
  return parseGenericTree
}
