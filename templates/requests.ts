import { send, sendList } from '../dev/api/server/answers'
import { refuse } from '../dev/api/server/refusals'
import { type App, type Context, fieldsOf, signedIn } from '../dev/api/server/request'
import { customerData, filledUp } from '../dev/api/server/sampleData'
import type { Text } from '../dev/api/server/texts'
import type { World } from '../dev/api/server/world'

interface Entry {
  id: string
  title: Text
  text?: Text
}

const ofMila: Entry[] = [
  {
    id: '1',
    title: { de: 'Hallo!', en: 'Hello!' },
    text: { de: 'Hier beginnt EXTENSION_ID.', en: 'This is where EXTENSION_ID begins.' },
  },
  { id: '2', title: { de: 'Und weiter?', en: 'What next?' }, text: { de: 'Das entscheidest du.', en: 'That is up to you.' } },
]

/** Other customers have no entries yet. */
const entries = customerData<Entry[]>(
  options => ({ mila: filledUp(ofMila, options, (entry, number) => ({ ...entry, id: `more-${number}` })) }),
  [],
)

export function routes(app: App, world: World) {
  const address = '/api/v1/clients/:client/entries'
  const own = (c: Context) => entries.of(world, signedIn(c))
  const indexOf = (c: Context) => own(c).findIndex(({ id }) => id === c.req.param('id'))

  app.get(address, c => sendList(c, 'EXTENSION_ID.entries', own(c)))
  app.get(`${address}/:id`, c => {
    const entry = own(c)[indexOf(c)]
    if (!entry) throw refuse(404, 'NOT_FOUND')
    return send(c, entry)
  })
  app.put(`${address}/:id`, c => {
    const { title, text } = fieldsOf(c)
    const entry = { id: c.req.param('id'), title, text }
    const index = indexOf(c)
    // A repeated request replaces the entry instead of adding it again. So limits must not count the entry itself.
    if (index < 0) own(c).unshift(entry)
    else own(c)[index] = entry
    return send(c, entry)
  })
  app.delete(`${address}/:id`, c => {
    if (indexOf(c) < 0) throw refuse(404, 'NOT_FOUND')
    own(c).splice(indexOf(c), 1)
    return send(c, {})
  })
}
