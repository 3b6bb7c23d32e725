/*
 * Checks two choices that depend on the theme or the device: the Google button's border colour and
 * the top padding of the terms. The tests set variables first and call the style function
 * afterwards, because it reads them during the call.
 */
import { setDevice, setVariables } from '@app/kit'
import { styleSheet } from '..'

test.each([
  ['the Google button has an outline even if other buttons have no border', 0, 'fill'],
  ['the Google button has the same border colour as other buttons', 1, 'edge'],
  ['the Google button has the same border colour as other buttons with a wide border', 2, 'edge'],
])('%s', (_, width, expected) => {
  // 'fill' and 'edge' are markers, not colours: the result shows which variable was picked.
  setVariables({
    buttonBaseBorderWidth: width,
    primaryButtonBackgroundColor: 'fill',
    primaryButtonBorderColor: 'edge',
  })
  expect(styleSheet['tarvik.google-signin.VrelGoogleSigninButton']().googleSigninButton.borderColor).toBe(expected)
})

test.each([
  ['the terms start below the notch of an iPhone X', { os: 'ios', topInset: 44, bottomInset: 34, width: 375 }, 44],
  ['the terms start below the notch of an iPhone XR', { os: 'ios', topInset: 48, bottomInset: 34, width: 414 }, 48],
  ['the terms start near the upper edge of a phone without a notch', { os: 'android' }, 20],
])('%s', (_name, device, expected) => {
  setDevice(device)
  // The expected values are the base of 20 plus the padding: 20 + 24 = 44 and 20 + 28 = 48.
  setVariables({ sizes: { iphone: { X: { notchPadding: 24 }, XR: { notchPadding: 28 } } } })
  expect(styleSheet['tarvik.auth.TOSModal']().modalContainer.paddingTop).toBe(expected)
})
