export { isAnalyticsAction, isEventAction, isScreenViewAction, triggerEvent, triggerScreenView } from './app/actions'
export {
  ANALYTICS_MIDDLEWARE_PRIORITY,
  ANALYTICS_OUT_MIDDLEWARE_PRIORITY,
  createEventsMiddleware,
  createScreenViewMiddleware,
} from './app/middleware'
