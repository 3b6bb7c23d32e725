import { type FeatureSlide, shownSlides } from './features'

const catalogue = ['notification', 'friend-invite-code', 'signup'].map(type => ({ type, title: type }) as FeatureSlide)
const titles = (visible: string[], features: Partial<FeatureSlide>[]) =>
  shownSlides(catalogue, visible, features).map(slide => slide.title)

test.each<[string[], Partial<FeatureSlide>[], string[]]>([
  [['signup', 'notification'], [], ['notification', 'signup']],
  [
    ['signup', 'notification', 'friend-invite-code'],
    [{ type: 'signup', title: 'Join' }, { type: 'notification' }],
    ['Join', 'notification'],
  ],
  [['notification'], [{ type: 'signup' }], []],
])(
  'if the slides %j apply to the customer and the client’s settings list %j, these are shown: %j',
  (visible, features, shown) => {
    expect(titles(visible, features)).toEqual(shown)
  },
)
