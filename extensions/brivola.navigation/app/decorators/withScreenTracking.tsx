import type { ScreenComponent } from '@app/framework'
import { triggerScreenView } from 'brivola.analytics/app/actions'
import { getStore } from 'brivola.redux/app/store'
import { registeredTitleOf } from '../header/menuEntry'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'
import { FocusTriggerBase, type FocusTriggerProps, withIsFocused, withStoreProps } from './focus'

type TrackerProps = FocusTriggerProps & Pick<ScreenProps, 'route'>

/** Reports a screen view each time a screen with a title gains the focus. */
export function withScreenTracking(Screen: ScreenComponent): ScreenComponent {
  class ScreenTracker extends FocusTriggerBase<TrackerProps> {
    override handleFocus() {
      const { shortcut, title } = getRouteParams(this.props)
      const shown = shortcut?.title || title || registeredTitleOf(this.props.route)?.()
      if (shown) getStore().dispatch(triggerScreenView(shown))
    }

    override render() {
      const { navigationReady, isFocused, ...props } = this.props
      return <Screen {...props} />
    }
  }
  return withIsFocused(withStoreProps(ScreenTracker, FocusTriggerBase.createMapStateToProps())) as ScreenComponent
}
