import { useTicking } from '../device/timing'
import { relativeTime } from './relativeTime'

/** Shows a time as a text such as "3 days ago", and keeps it up to date. Use it inside a `Caption` or `Text`. */
export const Ago = ({ time }: { time?: string }) => useTicking(() => relativeTime(time))
