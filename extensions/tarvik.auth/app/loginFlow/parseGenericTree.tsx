import { PartBoundary } from '@app/framework'
import type { ComponentType, ReactElement } from 'react'
import type { LoginFlowNode } from './screens/nodes'

interface Place {
  index: number
  /** Where the node's parent stands: "1.Box". */
  parentPath?: string
  testID?: string
}

type Drawn = ReactElement<any> | null

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value)
const isNode = (value: unknown): value is LoginFlowNode => isRecord(value)

/** Null would get past a component's defaults. */
const withoutNulls = (settings: object) => Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null))

/** What the configuration says may cost its own part of the screen only. */
const Part = ({ Component, ...props }: { Component: ComponentType<any>; [prop: string]: unknown }) => (
  <PartBoundary>
    <Component {...props} />
  </PartBoundary>
)

/** Whether a screen would show anything at all. */
export const isDrawable = (components: unknown, registry: Record<string, ComponentType<any>>): boolean =>
  Array.isArray(components) && components.some(node => isNode(node) && Object.hasOwn(registry, String(node.name)))

/** What the tree itself gives a node, over its settings; nothing leaves the node out. */
type Bind = (path: string, node: LoginFlowNode) => object | undefined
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

  function parseGenericTree(node: LoginFlowNode & Place): Drawn {
    const { name, index, props, parentPath = '', testID = '' } = node
    if (!Object.hasOwn(registry, String(name))) return null
    const path = `${parentPath && `${parentPath}.`}${index}.${name}`
    const bound = bind(path, node)
    if (!bound) return null
    const { children, ...settings } = isRecord(props) ? props! : {}
    return (
      <Part key={path} testID={testID} {...extraProps} {...withoutNulls(settings)} {...bound} Component={registry[name]!}>
        {parseChildren(children, path)}
      </Part>
    )
  }
  return parseGenericTree
}
