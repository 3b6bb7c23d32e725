import { render } from '@testing-library/react-native'
import type { TreeDependency } from './parseGenericTree'
import { useTreeDependencies } from './useTreeDependencies'

test('a component reports the data that it needs only once, unless its needs change', () => {
  const told: string[] = []
  const componentMounted = (_: boolean, needed: TreeDependency[] = []) => void told.push(needed.map(({ name }) => name).join(' '))
  const Rewards = ({ category, isShown = true }: { category: string; isShown?: boolean }) => {
    useTreeDependencies(componentMounted, { name: 'points', func: () => {} }, isShown && { name: category, func: () => {} })
    return null
  }
  const view = render(<Rewards category="coffee" isShown={false} />)
  for (const category of ['coffee', 'coffee', 'tea']) view.rerender(<Rewards category={category} />)
  expect(told).toEqual(['points', 'points coffee', 'points tea'])
})
