import type { Surroundings } from './network'

type Button = { label: string; press(): void }

/**
 * The system's dialogs. They stay in `device.dialogs` until the test answers them. In the background, phones lose alerts without
 * telling the app.
 */
export function dialogs({ device, guard, report }: Surroundings) {
  function ask({ title, message }: { title: string; message?: string }, buttons: Button[], dismiss?: () => void) {
    report('shown', `alert ${JSON.stringify([title, message, buttons.map(button => button.label)])}`)
    if (device.state === 'background') return
    const guarded = buttons.map(({ label, press }) => ({ label, press: () => void guard(press, 'alert') }))
    device.dialogs.push({ title, message, buttons: guarded, dismiss })
  }
  const ofAndroid = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }
  return {
    DialogManagerAndroid: {
      getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...ofAndroid }),
      showAlert(config: any, _failed: unknown, act: (action: string, key?: number) => void) {
        const given = Object.entries(ofAndroid).filter(([name]) => config[name])
        ask(
          config,
          given.map(([name, key]) => ({ label: config[name], press: () => act('buttonClicked', key) })),
          () => act('dismissed'),
        )
      },
    },
    AlertManager: {
      alertWithArgs(config: any, act: (key: string, text: string) => void) {
        const given: [string, string][] = config.buttons.flatMap(Object.entries)
        ask(
          config,
          given.map(([key, label]) => ({ label, press: () => act(key, '') })),
        )
      },
    },
    /** The date can't be changed: confirming returns the one that the picker was opened with. */
    RNCDatePicker: {
      open: ({ value, dialogButtons: { positive, negative } }: any) =>
        new Promise(resolve => {
          const end = (label: string, action: string) => ({
            label,
            press: () => resolve({ action, timestamp: value, utcOffset: 0 }),
          })
          const buttons = [end(positive?.label ?? 'OK', 'dateSetAction'), end(negative?.label ?? 'Cancel', 'dismissedAction')]
          ask({ title: new Date(value).toDateString() }, buttons)
        }),
    },
    ActionSheetManager: {
      showShareActionSheetWithOptions(config: any, _failed: unknown, act: (isShared: boolean, activity: string | null) => void) {
        const sheet = { title: 'Share sheet', closedAt: Number.POSITIVE_INFINITY }
        device.sheet = sheet
        const close = (...result: Parameters<typeof act>) => {
          sheet.closedAt = Date.now() + 500
          act(...result)
        }
        ask({ title: sheet.title, message: config.message }, [
          { label: 'Message', press: () => close(true, 'com.apple.UIKit.activity.Message') },
          { label: 'Close', press: () => close(false, null) },
        ])
      },
      showActionSheetWithOptions(config: any, act: (index: number) => void) {
        ask(
          config,
          config.options.map((label: string, index: number) => ({ label, press: () => act(index) })),
        )
      },
    },
  }
}
