import { ageOf } from '@app/device/clock'
import { onReconnect } from '@app/device/network/reconnect'
import type { TreeDependency, TreeNode } from '@app/framework'
import { createGenericTreeParser, memoWithTexts } from '@app/framework'
import { type AnyProps, Text, View } from '@app/kit'
import { isBusy, isError, isInitialized, isLoadSuccess, type State, useOnChange, useOnInvalidate } from '@app/resources'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useMemo, useRef, useState } from 'react'
import { retryStartRequests } from 'tarvik.auth/app/start/startRequests'
import { OfflineNotice } from 'tarvik.vrelmont/app/offline/OfflineNotice'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { useGrowingNumber } from '../useGrowingNumber'
import { getComponentMappings } from './treeComponents'

/** Props that aren't listed here are passed to every component in the tree. */
interface GenericTreeProps extends AnyProps {
  components: TreeNode[]
  /** Called when the components' data start or finish loading. */
  onLoadStatusChange?: (isLoading: boolean) => void
  /** Receives a function that reloads all data. */
  onFetchFunctionReceived?: (fetchAll: () => void) => void
  emptyStateText?: string
  rootStyle?: object
}

type Reports = Record<string, boolean>

const warnAboutUnknown = (name: string) => warnDevelopers(`navigation.screens: configured screens have no component "${name}".`)

/** A box with only these and an empty list counts as empty. */
const decorations = ['TextComponent', 'GutterComponent']

/** Returns whether a component also works without a connection, or another one inside it, such as the customer's card. */
function worksOffline(node: TreeNode | null | undefined, registry: ReturnType<typeof getComponentMappings>): boolean {
  const component = registry[String(node?.name)] as { offlineModeCapable?: boolean } | undefined
  if (!component) return false
  if (component.offlineModeCapable || node?.props?.offlineModeCapable === true) return true
  return [node?.props?.children].flat().some(child => worksOffline(child, registry))
}

/** Draws three components immediately, then 25 more each time the app is idle. */
const steps = { first: 3, more: 25 }

/** Draws the components that the client's settings name, and loads their data. */
export const GenericTree = memoWithTexts(function GenericTree(props: GenericTreeProps) {
  const { components, emptyStateText = '', rootStyle } = props
  const isOnline = useSelector(getIsInternetAvailable) === true
  const [reports, setReports] = useState<Reports>({})
  const loading = useDependencies(props)
  const shown = useGrowingNumber(components.length, steps)

  const { nodes, contents } = useMemo(() => {
    // Paths of all components that can have content of their own.
    const contents: string[] = []
    const { components: _, emptyStateText, rootStyle, onLoadStatusChange, onFetchFunctionReceived, ...passedOn } = props
    const registry = getComponentMappings()
    const report = (path: string, hasData: boolean) =>
      setReports(others => (others[path] === hasData ? others : { ...others, [path]: hasData }))
    const parse = createGenericTreeParser(registry, passedOn, warnAboutUnknown, (path, node) => {
      if (!isOnline && !worksOffline(node, registry)) return undefined
      if (!node.props?.children && !decorations.includes(node.name)) contents.push(path)
      return { ...loading, reportData: (hasData: boolean) => report(path, hasData === true) }
    })
    const nodes = components.map((node, index) => parse({ ...node, index, testID: String(node.id ?? '') }))
    return { nodes, contents }
  }, [props, components, loading, isOnline])

  const drawn = nodes.filter(node => node !== null)
  if (!isOnline && components.length > 0 && !drawn.length) return <OfflineNotice />
  const isEmpty = drawn.every(({ key }) => {
    const inside = contents.filter(path => path === key || path.startsWith(`${key}.`))
    return inside.length > 0 && inside.every(path => reports[path] === false)
  })
  return (
    <>
      {isEmpty && emptyStateText !== '' && (
        <Text testID="genericTree.empty" styleName="lg-gutter-top h-center">
          {emptyStateText}
        </Text>
      )}
      <View style={isEmpty ? { ...rootStyle, display: 'none' } : rootStyle}>{nodes.slice(0, shown)}</View>
    </>
  )
})

/** Data that the app itself loads, at startup and when the customer changes. */
const loadedByApp = new Map<string, (state: State) => unknown>([
  ['fetchUserProfile', getUser],
  ['fetchCustomerRelationship', getCustomerRelationship],
])
/** The first configured screen doesn't load these again. */
const startedLoads = new Set(loadedByApp.keys())

/** Returns whether the data were already requested at startup. Only returns true once, so that a refresh loads them again. */
function takeFromStart({ name }: TreeDependency, state: State): boolean {
  const answer = startedLoads.delete(name) && loadedByApp.get(name)?.(state)
  return isBusy(answer) || (isInitialized(answer) && !isError(answer))
}

/**
 * Used by the screen that contains a tree. Returns whether the tree's data are loading, and a function that reloads them. Pass
 * the returned `handlers` to the tree as props.
 */
export function useTreeLoading() {
  const [isLoading, onLoadStatusChange] = useState(false)
  const fetchAll = useRef(() => {})
  const [handlers] = useState(() => ({
    onLoadStatusChange,
    onFetchFunctionReceived: (fetch: () => void) => {
      fetchAll.current = fetch
    },
  }))
  return { isLoading, fetchAll: () => fetchAll.current(), handlers }
}

/** Phones keep the app open for days. After this time, returning to the screen reloads its data, such as the banner. */
const FRESH_MS = 900_000

/**
 * Loads the data that the components need. Data with the same name are loaded once, even if several components need them. Failed
 * loads are repeated when the customer returns to the screen or the connection is back.
 */
function useDependencies({ onLoadStatusChange, onFetchFunctionReceived }: GenericTreeProps) {
  const store = useStore()
  const known = useRef<TreeDependency[]>([])
  /** Data that must be loaded again, because the request has failed or the data was invalidated. */
  const [due] = useState(() => new Set<TreeDependency>())
  const [schemas] = useState(() => new Map<TreeDependency, string>())
  const report = useRef(onLoadStatusChange)
  report.current = onLoadStatusChange
  const loadedAt = useRef(Date.now())

  const [{ ask, load, askAgain, loading }] = useState(() => {
    async function ask(dependency: TreeDependency) {
      due.delete(dependency)
      try {
        const answer = await dependency.func()
        if (isLoadSuccess(answer)) schemas.set(dependency, answer.meta.schema)
      } catch {
        // Shows no error, because the component itself shows that its data are missing.
        due.add(dependency)
      }
    }
    async function load(batch: TreeDependency[]) {
      report.current?.(batch.length > 0)
      if (!batch.length) return
      await Promise.all(batch.map(ask))
      report.current?.(false)
    }
    function componentMounted(shouldRender: boolean, dependencies: TreeDependency[] = []) {
      if (!shouldRender || !dependencies.length) return
      const isKnown = ({ name }: TreeDependency) => known.current.some(other => other.name === name)
      const added = dependencies.filter(dependency => !isKnown(dependency))
      known.current.push(...added)
      const missing = added.filter(dependency => !takeFromStart(dependency, store.getState()))
      // Retries failed requests once, immediately.
      load(missing).then(() => askAgain(added))
    }
    async function askAgain(batch = known.current) {
      const missing = batch.filter(dependency => due.has(dependency))
      if (missing.length) await load(missing)
    }
    const tryAgain = async () => void (await Promise.all([askAgain(), store.dispatch(retryStartRequests())]))
    return { ask, load, askAgain, loading: { componentMounted, tryAgain } }
  })

  const reload = (isDue: (dependency: TreeDependency) => unknown) => Promise.all(known.current.filter(isDue).map(ask))
  const isOwn = ({ name }: TreeDependency) => !loadedByApp.has(name)
  useOnReturn(() => {
    const isFresh = ageOf(loadedAt.current) < FRESH_MS
    if (!isFresh) {
      loadedAt.current = Date.now()
      void reload(dependency => isOwn(dependency) && !dependency.isWebPage)
    }
    void askAgain()
  })
  useOnChange('language', () => reload(() => true))
  useOnChange('customer', () => reload(isOwn))
  useOnChange('points', () => reload(({ showsPoints }) => showsPoints))
  useOnInvalidate(schema => {
    for (const dependency of known.current) if (schemas.get(dependency) === schema) due.add(dependency)
    // Waits a moment, because a change of the language invalidates data and then reloads everything.
    queueMicrotask(() => reload(dependency => due.has(dependency)))
  })
  useEffect(() => onReconnect(() => void askAgain()), [askAgain])
  useEffect(() => {
    onFetchFunctionReceived?.(() => {
      load(known.current)
      store.dispatch(retryStartRequests())
    })
    return () => onFetchFunctionReceived?.(() => undefined)
  }, [onFetchFunctionReceived, load, store])
  return loading
}
