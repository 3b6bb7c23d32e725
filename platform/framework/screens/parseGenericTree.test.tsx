import { Text, View } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { createGenericTreeParser } from './parseGenericTree'

const Box = ({ children, ...props }: { children?: ReactNode }) => <View {...props}>{children}</View>
const Label = ({ text = 'nothing', testID }: { text?: string; testID?: string }) => <Text testID={testID}>{text}</Text>
const Broken = () => {
  throw new Error('Not of this client')
}

test("components that are unknown or fail to render don't affect the others", () => {
  jest.spyOn(console, 'error').mockImplementation()
  const unknown: string[] = []
  const parse = createGenericTreeParser({ Box, Label, Broken }, { testID: 'ignored' }, name => unknown.push(name))
  const children = [
    { name: 'Hologram', props: { children: [{ name: 'Label', props: { text: 'unseen' } }] } },
    { id: 'first', name: 'Label', props: { text: 'seen' } },
    null,
    7,
    { id: 'nameless' },
    { name: 'toString' },
    { name: 'Broken' },
    { id: 'alone', name: 'Box', props: { children: { name: 'Label', props: { text: null } } } },
    { name: 'Box', props: { children: 'a text' } },
    { name: 'Label', props: 'no record' },
  ]
  render(parse({ name: 'Box', index: 1, props: { children: children as any } })!)
  expect(screen.getAllByText(/.+/).map(({ props }) => props.children)).toEqual(['seen', 'nothing', 'nothing'])
  expect(unknown).toEqual(['Hologram', 'toString'])
})

test("unknown components don't change the keys of the components after them", () => {
  const parse = createGenericTreeParser({ Box, Label })
  const tree = parse({ name: 'Box', index: 1, props: { children: [{ name: 'Hologram' }, { name: 'Label', id: 'named' }] } })!
  expect([tree.key, tree.props.children[1].key, tree.props.children[1].props.testID]).toEqual(['1.Box', '1.Box.1.Label', 'named'])
  expect(parse({ name: 'label', index: 0 })).toBeNull()
})
