import { sendAllLanguages } from '../server/answers'
import type { App } from '../server/request'
import { sampleData } from '../server/sampleData'
import type { World } from '../server/world'

/** The status service's notice, which the app shows at startup if `enabled` is true. */
const notice: Record<string, any> = {
  enabled: false,
  de: {
    title: 'Wir sind gleich wieder da',
    message: 'Unsere Kassen bekommen gerade ein Update. Sterne, die du heute sammelst, schreiben wir dir später gut.',
    confirmButtonText: 'Verstanden',
  },
  en: {
    title: 'Back in a moment',
    message: 'Our tills are being updated. Stars that you collect today will be added later.',
    confirmButtonText: 'Got it',
  },
}

export const systemStatus = sampleData(() => notice)

export function outsideRoutes(app: App, world: World) {
  app.get('/:client/status-check.json', c => {
    // Like many servers for static files, this one lets browsers decide how long they keep their copy.
    c.header('cache-control', undefined)
    c.header('last-modified', 'Thu, 01 Jan 2026 00:00:00 GMT')
    return sendAllLanguages(c, systemStatus.of(world))
  })
}
