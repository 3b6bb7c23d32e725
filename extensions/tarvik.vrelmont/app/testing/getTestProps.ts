import { platform } from '@app/device/platform'

/** What lets the tests of a platform find an element. On Android they look for its label. */
export const getTestProps = (testID: string): { testID: string; accessibilityLabel?: string } =>
  platform.os === 'android' && !platform.browser ? { testID, accessibilityLabel: testID } : { testID }
