import { lazyPart } from '@app/framework'
import type { TabPagesProps } from './TabPages'

/** Loads `TabPages` on demand, because it needs a library for swiping. */
export const Tabs = lazyPart<TabPagesProps>(async () => (await import('./TabPages')).TabPages)
