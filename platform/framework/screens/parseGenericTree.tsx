import type { ComponentType, ReactElement } from 'react'
import { PartBoundary } from './ErrorBoundary'
import { memoWithTexts } from './memoWithTexts'

/** A component of a configured screen, with its children. */
export interface TreeNode {
  id?: string
  /** The component's key in the registry. */
  name: string
  props?: { children?: TreeNode | TreeNode[]; [setting: string]: any }
}

/** Data that a component needs. It is loaded once for all components that use the same name. */
export interface TreeDependency {
  name: string
  func: () => unknown
  /** True if the data depends on the customer's points and nothing else reloads it when they change. */
  showsPoints?: boolean
}

/** Props of every component on a configured screen, besides its own settings. */
export interface TreeComponentProps {
  /** Tells the screen which data to load, now and when the customer pulls to refresh. */
  componentMounted?: (shouldRender: boolean, dependencies?: TreeDependency[]) => void
  /** Tells the screen whether the component has content. If none has, the screen shows a message. */
  reportData?: (hasData: boolean) => void
  /** Reloads all data of the screen that failed to load. */
  tryAgain?: () => Promise<void>
  testID?: string
}

interface Place {
  index: number
  /** Path of the parent node, such as "1.Box". */
  parentPath?: string
  testID?: string
}

type Drawn = ReactElement<any> | null

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)
const isNode = (value: unknown): value is TreeNode => isRecord(value)

/** Removes missing settings. Undefined would override props that every component gets, and null would override default values. */
const withoutMissing = (settings: object) =>
  Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null && value !== undefined))

/** A wrong configuration may break its own part of the screen, but not the rest. */
const Part = memoWithTexts(({ Component, ...props }: { Component: ComponentType<any>; [prop: string]: unknown }) => (
  <PartBoundary>
    <Component {...props} />
  </PartBoundary>
))

/** True if the registry has at least one of the components. */
export const isDrawable = (components: unknown, registry: Record<string, ComponentType<any>>): boolean =>
  Array.isArray(components) && components.some(node => isNode(node) && Object.hasOwn(registry, String(node.name)))

/** Returns additional props for a node, which override its settings, or undefined to leave the node out. */
type Bind = (path: string, node: TreeNode) => object | undefined
const bindNothing: Bind = () => ({})

/** Creates a function that renders a configured tree. Unknown components are left out, with their children. */
export function createGenericTreeParser(
  registry: Record<string, ComponentType<any>>,
  extraProps: object = {},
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
    if (!Object.hasOwn(registry, String(name))) return null
    const path = `${parentPath && `${parentPath}.`}${index}.${name}`
    const bound = bind(path, node)
    if (!bound) return null
    const { children, ...settings } = isRecord(props) ? props! : {}
    return (
      <Part key={path} testID={testID} {...extraProps} {...withoutMissing(settings)} {...bound} Component={registry[name]!}>
        {parseChildren(children, path)}
      </Part>
    )
  }
  return parseGenericTree
}
