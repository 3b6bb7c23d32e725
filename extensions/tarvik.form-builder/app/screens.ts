import { lazyScreen } from '@app/framework'

export const screens = {
  FormScreen: lazyScreen(async () => ({ default: (await import('./FormScreen')).FormScreen })),
  FormSubmissionDetailScreen: lazyScreen(() => import('./FormSubmissionDetailScreen')),
}
