import { useEffect, useEffectEvent } from 'react'
import type { TreeComponentProps, TreeDependency } from './parseGenericTree'

/** Reports the data that a component needs to its configured screen, on mount and whenever the component needs other data. */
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
