import { client } from '../../../../app/build/client'
import { refuse } from '../../server/refusals'
import type { App, Context } from '../../server/request'
import type { Text } from '../../server/texts'
import type { World } from '../../server/world'
import { places } from '../places/places'
import { contests, rewards } from '../rewards/rewards'
import { appSettings, pointNamesOf } from '../settings/settings'
import { sendPage } from './files'

const textIn = (text: Text, language: 'de' | 'en') => (typeof text === 'string' ? text : (text[language] ?? text.de))

/** The page's button opens `target` in the app. Without it, the page's own address must contain the target. */
const show = (c: Context, picture: string, title: Text, text: Text, target?: object) =>
  sendPage(c, 'landing.html', {
    picture,
    title_de: textIn(title, 'de'),
    title_en: textIn(title, 'en'),
    text_de: textIn(text, 'de'),
    text_en: textIn(text, 'en'),
    target: target ? JSON.stringify(target) : '',
  })

/** The first picture that the client shows above the login. */
const clientPicture = (world: World): string => appSettings.of(world).pictures?.[0]?.image ?? '/media/pictures/icon.png'

/** Pages for shared links that open in a browser instead of the app. Each page has a button that opens the app. */
export function landingPages(app: App, world: World) {
  app.get('/app/:client/fb/place/:id', c => {
    const place = places.of(world).find(({ id }) => String(id) === c.req.param('id'))
    if (!place) throw refuse(404, 'NOT_FOUND')
    const { street, city_code, city } = place.address
    return show(c, place.image, place.name, `${street}, ${city_code} ${city}`, {
      open_type: 'location_details',
      place_id: place.id,
    })
  })

  app.get('/app/:client', c =>
    show(
      c,
      clientPicture(world),
      { de: `${client.name}: Komm in den Treueclub`, en: `Join the ${client.name} club` },
      { de: 'Du wurdest eingeladen.', en: 'You have been invited.' },
    ),
  )
  app.get('/app/:client/r/:id', c => {
    const hasId = ({ id }: { id: unknown }) => String(id) === c.req.param('id')
    const contest = contests.of(world).find(hasId)
    const reward = contest ?? rewards.of(world).find(hasId)
    if (!reward) throw refuse(404, 'NOT_FOUND')
    return show(
      c,
      reward.picture,
      reward.name,
      { de: 'Diese Prämie wurde dir empfohlen.', en: 'This reward was recommended to you.' },
      { open_type: contest ? 'sweepstake_details' : 'reward_details', reward_id: reward.id },
    )
  })
  app.get('/app/:client/t/:id', c => {
    const points = pointNamesOf(world).Plural
    return show(
      c,
      clientPicture(world),
      { de: `${textIn(points, 'de')} für dich`, en: `${textIn(points, 'en')} for you` },
      { de: 'Öffne die App und hol sie dir.', en: 'Open the app to collect them.' },
    )
  })
  app.get('/app/:client/c/:code', c =>
    show(
      c,
      '/media/lottery.jpg',
      { de: 'Dein Code', en: 'Your code' },
      {
        de: `Scanne ihn in der App oder gib ihn ein: ${c.req.param('code')}`,
        en: `Scan it in the app or type it in: ${c.req.param('code')}`,
      },
      { open_type: 'coupon_redeem', coupon_code: c.req.param('code') },
    ),
  )
}
