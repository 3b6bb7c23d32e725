import { addControl } from '@app/device/dev'

declare module '@app/device/dev' {
  interface Dev {
    restart: { count: number }
  }
}

const control = addControl('restart', () => ({ count: 0 }))

export function restart(): void {
  control.count += 1
}

export const canRestart = async (): Promise<boolean> => true
export const isOutdated = async (): Promise<boolean> => false
