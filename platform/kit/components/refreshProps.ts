import type { RefreshControlProps } from 'react-native'
import type { Kit } from './kitProps'

export type PullToRefreshProps = Kit<RefreshControlProps>
