import { View } from '@app/kit'
import { act, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { reducer } from '../../state/reducer'
import { registerResources } from '../../state/resources'
import { en } from '../../translations/en'
import RewardListScreen from './RewardListScreen'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

test.each([
  ["a heading and the client's explanation", 'Your rewards', '<p>Only in Vienna</p>', 1, 1],
  ["the client's explanation, even if the client has removed the heading", '', '<p>Only in Vienna</p>', 0, 1],
  ['nothing if the client has removed the heading and explains nothing', '', undefined, 0, 0],
])('above the rewards, customers see %s', async (_, bountyCaption, explanation, headings, explanations) => {
  registerResources()
  serve({ '/bounties': answerWith(200, []) })
  const store = showScreen(<View />, { 'tarvik.loyalty': { reducer } })
  I18n.translations = { en: { tarvik: { loyalty: { ...en, bountyListScreen: { ...en.bountyListScreen, bountyCaption } } } } }
  store.setSettings({ loyalty: { bounty_list_screen_explanation: explanation } })
  await act(async () => screen.rerender(<RewardListScreen {...openedWith({})} />))
  expect(screen.queryAllByRole('header')).toHaveLength(headings)
  expect(screen.queryAllByTestId('list.explanation')).toHaveLength(explanations)
})
