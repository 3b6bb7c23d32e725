import { collection, loaded, readList, storage, withResources } from '@app/resources'
import { combineReducers, legacy_createStore } from 'redux'

const COUNT = 5000
const record = (id: number, name = `Reward ${id}`) => ({
  id,
  type: 'rewards',
  attributes: { name, points: id },
  relationships: { shop: { data: { type: 'shops', id: id % 50 } } },
})
const shop = (id: number) => ({ type: 'shops', id, attributes: { name: `Shop ${id}` } })
const many = <Item>(count: number, make: (id: number) => Item) => Array.from({ length: count }, (_, id) => make(id))

/** Measures how long it takes to read a long list again, after an unrelated change and after a change to one of its records. */
export function readResources() {
  const reducer = combineReducers({
    rewards: storage('rewards'),
    shops: storage('shops'),
    all: collection('rewards'),
    other: (state = 0, action: { type: string }) => (action.type === 'other' ? state + 1 : state),
  })
  const store = legacy_createStore(withResources(reducer))
  const read = () => {
    const start = performance.now()
    const list = readList(store.getState().all, store.getState())
    return { list, time: performance.now() - start }
  }
  store.dispatch(loaded('rewards', { data: many(COUNT, id => record(id)), included: many(50, shop) }))
  const first = read()
  const rebuilt = ({ list }: typeof first) => list.filter((item, i) => item !== first.list[i]).length

  store.dispatch({ type: 'other' })
  const unrelated = read()
  // Simulates a visit to the reward's page, which loads only this reward.
  store.dispatch(loaded('rewards', { data: [record(7, 'New name')] }, 'details'))
  const changed = read()
  return {
    firstTime: first.time,
    unrelatedTime: unrelated.time,
    unrelatedRebuilt: unrelated.list === first.list ? 0 : COUNT,
    changedTime: changed.time,
    changedRebuilt: rebuilt(changed),
  }
}
