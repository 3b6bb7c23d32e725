import type { ScreenComponent } from '@app/framework'
import { FocusTriggerBase, type FocusTriggerProps, withIsFocused } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { connect } from 'react-redux'
import { triggerScreenView } from './actions'

interface TrackerProps extends FocusTriggerProps {
  triggerScreenView: typeof triggerScreenView
  route: { params?: object }
}

/** Reports a screen view each time a screen with a title comes to the front. */
export function withScreenTracking(Screen: ScreenComponent): ScreenComponent {
  class ScreenTracker extends FocusTriggerBase<TrackerProps> {
    override handleFocus() {
      const { shortcut, title } = getRouteParams(this.props)
      const shown = shortcut?.title || title
      if (shown) this.props.triggerScreenView(shown)
    }

    override render() {
      const { triggerScreenView: _, navigationReady: __, isFocused: ___, ...props } = this.props
      return <Screen {...props} />
    }
  }
  return withIsFocused(connect(FocusTriggerBase.createMapStateToProps(), { triggerScreenView })(ScreenTracker)) as ScreenComponent
}
