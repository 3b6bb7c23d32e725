import { Text } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import { DetailsLayout } from './DetailsLayout'

const message = 'Could not be loaded'
const LeadImage = () => <Text>picture</Text>

test.each([
  ['only the skeleton while it loads', { isLoading: true, emptyStateViewProps: { message } }, ['skeleton.details'], []],
  ['only the error message if there is one', { emptyStateViewProps: { message }, title: 'About us' }, [], [message]],
  ['picture, title and content', { title: 'About us', LeadImage }, ['details.title'], ['picture', 'About us', 'content']],
  ['no title block without a title', { LeadImage }, [], ['picture', 'content']],
])('a details page shows %s', (_, props, testIDs, texts) => {
  render(
    <DetailsLayout {...props}>
      <Text>content</Text>
    </DetailsLayout>,
  )
  expect(['skeleton.details', 'details.title'].filter(id => screen.queryByTestId(id))).toEqual(testIDs)
  expect(screen.queryAllByText(/./).map(text => text.props.children)).toEqual(texts)
})
