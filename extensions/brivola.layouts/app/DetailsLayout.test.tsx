import { Text } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import { DetailsLayout } from './DetailsLayout'

const message = 'Could not be loaded'
const LeadImage = () => <Text>picture</Text>

test.each([
  ['the skeleton before everything else', { isLoading: true, emptyStateViewProps: { message } }, ['skeleton.details'], []],
  ['the reason in place of the page', { emptyStateViewProps: { message }, title: 'About us' }, [], [message]],
  ['the page', { title: 'About us', LeadImage }, ['details.title'], ['picture', 'About us', 'content']],
  ['no title block without a title', { LeadImage }, [], ['picture', 'content']],
])('the page shows %s', (_, props, testIDs, texts) => {
  render(
    <DetailsLayout {...props}>
      <Text>content</Text>
    </DetailsLayout>,
  )
  expect(['skeleton.details', 'details.title'].filter(id => screen.queryByTestId(id))).toEqual(testIDs)
  expect(screen.queryAllByText(/./).map(text => text.props.children)).toEqual(texts)
})
