import { type FeatureSlide, shownSlides } from './features'

const catalogue = ['notification', 'friend-invite-code', 'signup'].map(type => ({ type, title: type }) as FeatureSlide)
const titles = (visible: string[], features: Partial<FeatureSlide>[]) =>
  shownSlides(catalogue, visible, features).map(slide => slide.title)

test.each<[string, string[], Partial<FeatureSlide>[], string[]]>([
  ['by default, all slides that apply to the customer are shown', ['signup', 'notification'], [], ['notification', 'signup']],
  [
    "the client's settings decide which slides about the app's features are shown, in which order and with which titles",
    ['signup', 'notification', 'friend-invite-code'],
    [{ type: 'signup', title: 'Join' }, { type: 'notification' }],
    ['Join', 'notification'],
  ],
  ["a slide is hidden if the client's settings list only other slides", ['notification'], [{ type: 'signup' }], []],
])('%s', (_, visible, features, shown) => {
  expect(titles(visible, features)).toEqual(shown)
})
