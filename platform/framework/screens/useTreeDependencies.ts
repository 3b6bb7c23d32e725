import { useEffect, useEffectEvent } from 'react'
import type { TreeComponentProps, TreeDependency } from './parseGenericTree'

/** Tells the configured screen which data a component needs: on mount, and whenever the component needs other data. */
export function useTreeDependencies(
  componentMounted: TreeComponentProps['componentMounted'],
  ...dependencies: (TreeDependency | false)[]
) {
  const needed = dependencies.filter(dependency => dependency !== false)
  const names = needed.map(({ name }) => name).join()
  const announce = useEffectEvent(() => componentMounted?.(true, needed))
  useEffect(() => {
    if (names) announce()
  }, [names])
}
