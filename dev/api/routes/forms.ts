/*
 * Takes in filled-in forms and ratings, and keeps them with the customer's other belongings. For a
 * form, `readAnswers` first turns the sent fields into checked data, then `fileSubmission` stores
 * it if someone is signed in. Ratings need an account, because each rated event is remembered
 * there to refuse a second rating.
 */
import type { Account } from '../accounts'
import { send, sendList } from '../answers'
import { type App, accountOf, type Fields, fieldsOf, signedIn } from '../asking'
import type { Form } from '../client/forms'
import { belongingsOf, nextId } from '../customers/belongings'
import { refuse } from '../refusals'
import type { World } from '../world'

const relationships = '/api/v1/customer-relationships'

/** Forms to fill in, and what customers think of a visit and of the app. */
export function forms(app: App, world: World) {
  app.get('/api/v1/clients/:client/forms', c => send(c, world.data.forms))

  app.get('/api/v1/clients/:client/forms/:id/submissions', c => {
    const { submissions } = belongingsOf(world, signedIn(c))
    const own = submissions.filter(({ form }) => String(form) === c.req.param('id'))
    return sendList(
      c,
      'tarvik.form-builder.formSubmissions',
      own.map(({ id, created, data }) => ({ id, created, data })),
    )
  })

  app.post(`${relationships}/:client/forms/:id`, async c => {
    const form = world.data.forms.find(({ id }) => String(id) === c.req.param('id'))
    if (!form) throw refuse(404, 'FORM_NOT_FOUND')
    // The answers are checked for everyone, so a signed-out sender also learns of missing fields.
    // Without an account the submission is then accepted but not filed.
    const data = await readAnswers(world, form, fieldsOf(c))
    const account = accountOf(c)
    if (account) fileSubmission(world, account, form.id, data)
    return send(c, {})
  })

  ratings(app, world)
}

/** Pictures and files come as "photos_0", "photos_1"; their addresses are kept. */
async function readAnswers(world: World, { form_definition }: Form, fields: Fields): Promise<Record<string, unknown>> {
  const data: Record<string, unknown> = {}
  for (const { key, type, required } of form_definition.sections.flatMap(section => section.fields)) {
    // Dropping the number at the end groups the files of one field: `photos_0` and `photos_1` both
    // belong to `photos`.
    const files = Object.keys(fields).filter(name => name.replace(/_\d+$/, '') === key && fields[name] instanceof File)
    // `Promise.all` keeps the addresses in the order of the files. Files win over a plain value of
    // the same key. A checkbox becomes a real boolean, whether it came as the text "true" from
    // multipart or as `true` from JSON.
    if (files.length) data[key] = await Promise.all(files.map(name => world.uploads.keepFile(fields[name])))
    else if (fields[key] !== undefined) data[key] = type === 'checkbox' ? String(fields[key]) === 'true' : fields[key]
    // The test is for falsy values, so a required checkbox must be ticked and a required text must
    // not be empty.
    if (required && !data[key]) throw refuse(400, 'REQUIRED_FIELD_MISSING')
  }
  return data
}

const fileSubmission = (world: World, account: Account, form: number, data: Record<string, unknown>) =>
  belongingsOf(world, account).submissions.push({ id: nextId(), form, created: new Date().toISOString(), data })

/**
 * The order of these keys fixes how a rated event is written down; changing it would make stored
 * events unrecognisable.
 */
const eventKeys = [
  'server_message_id',
  'fetched_bounty_id',
  'checkin_id',
  'rksv_bon_id',
  'coupon',
  'activated_bounty_id',
  'receipt_id',
  'activity_id',
]

function ratings(app: App, world: World) {
  app.post(`${relationships}/:client/ratings`, c => {
    const { ratedEvents } = belongingsOf(world, signedIn(c))
    const fields = fieldsOf(c)
    // A rating for receipt 7 becomes `receipt_id 7`; with coupon A as well it is `coupon
    // A,receipt_id 7`, in whatever order the fields were sent.
    const event = eventKeys
      .filter(key => fields[key])
      .map(key => `${key} ${fields[key]}`)
      .join()
    // A rating that names no event gives an empty text and can be sent repeatedly.
    if (event && ratedEvents.includes(event)) throw refuse(400, 'RATING_ALREADY_SUBMITTED')
    if (event) ratedEvents.push(event)
    // A score of 5 brings the referral addresses, 4 does not; a missing score becomes `NaN` and
    // fails the comparison too.
    const isDelighted = Number(fields.score) >= 5
    return send(c, isDelighted ? { referral: { google: '/pages/site.html', facebook: '/pages/site.html' } } : {})
  })

  // One flag per account serves both routes: once a review is reported, the status says the quota
  // is reached.
  app.get(`${relationships}/app-ratings/status`, c => send(c, { quota_reached: belongingsOf(world, signedIn(c)).hasReviewedApp }))
  app.post(`${relationships}/app-ratings/review`, c => {
    belongingsOf(world, signedIn(c)).hasReviewedApp = true
    return send(c, {})
  })
}
