import { send, sendList } from '../../server/answers'
import { refuse } from '../../server/refusals'
import { type App, accountOf, type Fields, fieldsOf, signedIn } from '../../server/request'
import { customerData, filledUp, nextId } from '../../server/sampleData'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import type { Form } from './forms'
import { forms } from './forms'

interface Submission {
  id: number
  form: number
  created: string
  data: Record<string, unknown>
}

const ofMila: Submission[] = [
  {
    id: 901,
    form: 7,
    created: '@-60d 11:20',
    data: {
      first_name: 'Mila',
      visit: '@day-61',
      topic: 'coffee',
      text: 'Die neue Röstung ist wunderbar!',
      stars: 5,
      again: true,
    },
  },
  {
    id: 902,
    form: 7,
    created: '@-12d 18:05',
    data: { first_name: 'Mila', topic: 'room', text: 'Am Fenster wäre eine zweite Steckdose schön.', stars: 4, again: true },
  },
]

const further = (submission: Submission, number: number) => ({ ...submission, id: 100_000 + number })
const submissions = customerData<Submission[]>(options => ({ mila: filledUp(ofMila, options, further) }), [])

export function routes(app: App, world: World) {
  app.get('/api/v1/clients/:client/forms', c => send(c, forms.of(world)))

  app.get('/api/v1/clients/:client/forms/:id/submissions', c => {
    const own = submissions.of(world, signedIn(c)).filter(({ form }) => String(form) === c.req.param('id'))
    return sendList(
      c,
      'tarvik.form-builder.formSubmissions',
      own.map(({ id, created, data }) => ({ id, created, data })),
    )
  })

  app.post('/api/v1/customer-relationships/:client/forms/:id', async c => {
    const form = forms.of(world).find(({ id }) => String(id) === c.req.param('id'))
    if (!form) throw refuse(404, 'FORM_NOT_FOUND')
    const data = await readAnswers(world, form, fieldsOf(c))
    const account = accountOf(c)
    if (account) fileSubmission(world, account, form.id, data)
    return send(c, {})
  })
}

const isPicture = (value: unknown) => typeof value === 'string' && value.startsWith('data:image/')

/** Returns the answers in a submitted form. Stores files, such as "photos_0", and returns their addresses instead. */
async function readAnswers(world: World, { form_definition }: Form, fields: Fields): Promise<Record<string, unknown>> {
  const data: Record<string, unknown> = {}
  for (const { key, type, required } of form_definition.sections.flatMap(section => section.fields)) {
    const files = Object.keys(fields).filter(name => name.replace(/_\d+$/, '') === key && fields[name] instanceof File)
    const pictures = Object.keys(fields).filter(name => name.replace(/_\d+$/, '') === key && isPicture(fields[name]))
    if (pictures.length) data[key] = pictures.map(name => world.uploads.keep(String(fields[name])))
    else if (files.length) data[key] = await Promise.all(files.map(name => world.uploads.keepFile(fields[name])))
    else if (fields[key] !== undefined) data[key] = type === 'checkbox' ? String(fields[key]) === 'true' : fields[key]
    if (required && !data[key]) throw refuse(400, 'REQUIRED_FIELD_MISSING')
  }
  return data
}

const fileSubmission = (world: World, account: Account, form: number, data: Record<string, unknown>) =>
  submissions.of(world, account).push({ id: nextId(), form, created: new Date().toISOString(), data })
