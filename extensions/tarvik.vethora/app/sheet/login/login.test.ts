import { setDevice, setVariables } from '@app/kit'
import { styleSheet } from '..'

test.each([
  [0, 'fill'],
  [1, 'edge'],
  [2, 'edge'],
])(
  'if buttons have a border of %d, the white button for another account is outlined in the colour of their %s',
  (width, expected) => {
    setVariables({
      buttonBaseBorderWidth: width,
      primaryButtonBackgroundColor: 'fill',
      primaryButtonBorderColor: 'edge',
    })
    expect(styleSheet['tarvik.google-signin.VrelGoogleSigninButton']().googleSigninButton.borderColor).toBe(expected)
  },
)

test.each([
  ['iPhone X', { os: 'ios', topInset: 44, bottomInset: 34, width: 375 }, 44],
  ['iPhone XR', { os: 'ios', topInset: 48, bottomInset: 34, width: 414 }, 48],
  ['other phones', { os: 'android' }, 20],
])("the notch doesn't cover the terms on %s", (_name, device, expected) => {
  setDevice(device)
  setVariables({ sizes: { iphone: { X: { notchPadding: 24 }, XR: { notchPadding: 28 } } } })
  expect(styleSheet['tarvik.auth.TOSModal']().modalContainer.paddingTop).toBe(expected)
})
