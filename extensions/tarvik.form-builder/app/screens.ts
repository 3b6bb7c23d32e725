import { lazyScreen } from '@app/framework'

export const screens = {
  FormScreen: lazyScreen(async () => ({ default: (await import('./forms')).FormScreen })),
  FormSubmissionDetailScreen: lazyScreen(() => import('./FormSubmissionDetailScreen')),
}
