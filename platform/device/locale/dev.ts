import { addControl } from '@app/device/dev'

type LocaleControl = { tag: string | null; uses24HourClock: boolean }

declare module '@app/device/dev' {
  interface Dev {
    locale: LocaleControl
  }
}

const control = addControl('locale', () => ({ tag: 'en-GB', uses24HourClock: true }))

export const getDeviceLocale = (): string | null => control.tag
export const uses24HourClock = (): boolean => control.uses24HourClock

/** Does nothing on phones, which recognise the language of a text themselves. */
export const setPageLanguage = (_locale: string): void => {}
