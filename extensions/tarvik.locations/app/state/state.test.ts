import { loaded } from '@app/resources'
import { PLACES_SCHEMA } from '../names'
import { reducer } from './state'

test('a featured place keeps its distance from the customer', () => {
  const answer = (attributes: object) => ({ data: [{ type: PLACES_SCHEMA, id: 1, attributes }] })
  const listed = reducer(undefined, loaded(PLACES_SCHEMA, answer({ name: 'Mitte', distance: 0.6 })) as any)
  const featured = reducer(listed, loaded(PLACES_SCHEMA, answer({ name: 'Mitte, neu' }), 'featured') as any)
  expect(featured.places[1]?.attributes).toEqual({ name: 'Mitte, neu', distance: 0.6 })
})
