import { render, screen } from '@testing-library/react-native'
import { List } from './List'
import { Text } from './Text'

it("renders a row again only if its item or the list's extraData has changed", () => {
  const drawn: string[] = []
  const renderItem = ({ item }: { item: { id: string } }) => {
    drawn.push(item.id)
    return <Text>{item.id}</Text>
  }
  const [one, two, three] = ['one', 'two', 'three'].map(id => ({ id }))
  const show = (data: object[], extraData?: string) => (
    <List data={data} extraData={extraData} renderItem={renderItem as any} keyExtractor={(item: any) => item.id} />
  )
  const next = (list: ReturnType<typeof show>) => {
    drawn.length = 0
    screen.rerender(list)
    return [...new Set(drawn)]
  }
  render(show([one!, two!]))
  expect(next(show([one!, two!, three!]))).toEqual(['three'])
  expect(next(show([one!, { id: 'two' }, three!]))).toEqual(['two'])
  expect(next(show([one!, two!, three!], 'chosen'))).toEqual(['one', 'two', 'three'])
})
