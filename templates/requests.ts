import { sendList } from '../dev/api/server/answers'
import type { App } from '../dev/api/server/request'
import { filledUp, sampleData } from '../dev/api/server/sampleData'
import type { Text } from '../dev/api/server/texts'
import type { World } from '../dev/api/server/world'

interface Entry {
  id: number
  title: Text
  text: Text
}

const samples: Entry[] = [
  {
    id: 1,
    title: { de: 'Hallo!', en: 'Hello!' },
    text: { de: 'Hier beginnt EXTENSION_ID.', en: 'This is where EXTENSION_ID begins.' },
  },
  { id: 2, title: { de: 'Und weiter?', en: 'What next?' }, text: { de: 'Das entscheidest du.', en: 'That is up to you.' } },
]

const entries = sampleData(options => filledUp(samples, options, (entry, number) => ({ ...entry, id: 100 + number })))

export function routes(app: App, world: World) {
  app.get('/api/v1/clients/:client/FEATURE-entries', c => sendList(c, 'EXTENSION_ID.entries', entries.of(world)))
}
