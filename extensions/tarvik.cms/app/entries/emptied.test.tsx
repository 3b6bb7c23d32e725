import { render } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import type { CmsField, CmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import { emptied } from '../../../../test/emptied'
import { type CmsInstance, definitionOf } from '../models'
import { EntryCard } from './EntryCard'
import { bodyOf, describeCmsField, findMissing, initialValues } from './entryForm'
import { findUnmetRequirement, summaryOf } from './entryRules'

const field = (type: CmsField['type']): CmsField => ({
  key: type,
  name: type,
  type,
  required: true,
  options: [{ name: 'Order', value: 'order' }],
})

const content = (): { model: CmsModel; instance: CmsInstance } => ({
  model: {
    definition: {
      fields: [field('text'), field('select'), field('date'), field('image'), field('file')],
      style: { background_color: { key: 'select', values: { order: '#fff' } }, name_text: {}, value_text: {} },
      show_details_requirements: [{ source: 'user_status', key: 'data.text', alert: { title: 'Gold' } }],
    },
  },
  instance: {
    id: 1,
    data: { text: 'Milk', select: 'order', date: '2024-05-17' },
    images: [{ key: 'image', image: 'https://a.example/1.jpg' }],
    files: [{ key: 'file', file: 'https://a.example/1.pdf' }],
  },
})

test('if the server sends an empty value, the rest of the entry is still shown', () => {
  startStore()
  for (const [place, { model, instance }] of emptied(content)) {
    if (!model || !instance) continue
    const definition = definitionOf(model)
    const { fields = [] } = definition
    findUnmetRequirement(definition, instance, [])
    findMissing(fields, initialValues(fields, instance))
    bodyOf(fields, initialValues(fields, instance))
    const labels = fields.map(one => describeCmsField(one).label)
    const card = (
      <Provider store={getStore()}>
        <EntryCard definition={definition} instance={instance} />
      </Provider>
    )
    const screen = render(card)
    const texts = [summaryOf(definition, instance), ...labels].join()
    expect([place, screen.queryAllByText(/null|undefined/).length, texts]).toEqual([
      place,
      0,
      expect.not.stringMatching(/null|undefined/),
    ])
    // Without `data`, the entry has no texts.
    const answers = screen.queryAllByText(/Order|17\.05\.2024/).length
    if (/^instance\.(?!data$)/.test(place)) expect([place, answers]).not.toEqual([place, 0])
    screen.unmount()
  }
})
