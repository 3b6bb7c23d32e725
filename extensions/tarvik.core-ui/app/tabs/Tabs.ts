import { lazyPart } from '@app/framework'
import type { TabPagesProps } from './TabPages'

/** `TabPages`, loaded with the first screen of tabs: it brings a library for swiping. */
export const Tabs = lazyPart<TabPagesProps>(async () => (await import('./TabPages')).TabPages)
