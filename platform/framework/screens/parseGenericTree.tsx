import type { ComponentType, ReactElement } from 'react'
import { drawnWhenChanged } from './drawnWhenChanged'
import { PartBoundary } from './ErrorBoundary'

/** One component of a configured screen, with what stands in it. */
export interface TreeNode {
  id?: string
  /** Key of the registry. */
  name: string
  props?: { children?: TreeNode | TreeNode[]; [setting: string]: any }
}

/** Data that a component needs. Components that need the same give it the same name, and it is loaded once for all of them. */
export interface TreeDependency {
  name: string
  func: () => unknown
  /** It changes with the customer's points, and nobody else loads it then. */
  showsPoints?: boolean
}

/** What every component of a configured screen gets besides its settings. */
export interface TreeComponentProps {
  /** The screen loads what is named here, and loads it again when the customer pulls it down. */
  componentMounted?: (shouldRender: boolean, dependencies?: TreeDependency[]) => void
  /** When no component has anything to show, the screen says so. */
  reportData?: (hasData: boolean) => void
  /** Loads once more what any component of the screen lacks. */
  tryAgain?: () => Promise<void>
  testID?: string
}

interface Place {
  index: number
  /** Where the node's parent stands: "1.Box". */
  parentPath?: string
  testID?: string
}

type Drawn = ReactElement<any> | null

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)
const isNode = (value: unknown): value is TreeNode => isRecord(value)

/** What holds nothing would hide what every component gets, and null would get past its defaults. */
const givenIn = (settings: object) =>
  Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null && value !== undefined))

/** What the configuration says may cost its own part of the screen only. */
const Part = drawnWhenChanged(({ Component, ...props }: { Component: ComponentType<any>; [prop: string]: unknown }) => (
  <PartBoundary>
    <Component {...props} />
  </PartBoundary>
))

/** Whether a screen would show anything at all. */
export const isDrawable = (components: unknown, registry: Record<string, ComponentType<any>>): boolean =>
  Array.isArray(components) && components.some(node => isNode(node) && Object.hasOwn(registry, String(node.name)))

/** What the tree itself gives a node, over its settings; nothing leaves the node out. */
type Bind = (path: string, node: TreeNode) => object | undefined
const bindNothing: Bind = () => ({})

/** Makes elements of a configured tree. What the registry does not know is left out, and all that it holds. */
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
      <Part key={path} testID={testID} {...extraProps} {...givenIn(settings)} {...bound} Component={registry[name]!}>
        {parseChildren(children, path)}
      </Part>
    )
  }
  return parseGenericTree
}
