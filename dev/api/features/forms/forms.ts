import { sampleData } from '../../server/sampleData'
import type { Text } from '../../server/texts'

export interface Field {
  key: string
  name: Text
  type: 'text' | 'multiline-text' | 'email' | 'number' | 'date' | 'select' | 'checkbox' | 'image' | 'file'
  required?: boolean
  /** If set, the field is filled in with a value from the customer's profile. */
  value_type?: 'user'
  value_key?: string
  placeholder?: Text
  show_title?: boolean
  description?: Text
  options?: { key: string; name: Text }[]
  limit?: number
  size_limit?: number
  file_types?: string[]
}

export interface Form {
  id: number
  title: Text
  description: Text
  form_definition: { hide_form_submission_history: boolean; sections: { name: Text; fields: Field[] }[] }
}

const option = (key: string, de: string, en: string) => ({ key, name: { de, en } })

const sampleForms: Form[] = [
  {
    id: 7,
    title: { de: 'Wie war’s bei uns?', en: 'How was your visit?' },
    description: { de: 'Lob, Kritik, Ideen: Wir lesen jede Nachricht.', en: 'Praise, criticism, ideas: we read every message.' },
    form_definition: {
      hide_form_submission_history: false,
      sections: [
        {
          name: { de: 'Über dich', en: 'About you' },
          fields: [
            {
              key: 'first_name',
              name: { de: 'Vorname', en: 'First name' },
              type: 'text',
              required: true,
              show_title: true,
              value_type: 'user',
              value_key: 'first_name',
            },
            {
              key: 'mail',
              name: { de: 'E-Mail', en: 'Email' },
              type: 'email',
              show_title: true,
              placeholder: { de: 'für eine Antwort', en: 'for an answer' },
            },
          ],
        },
        {
          name: { de: 'Dein Besuch', en: 'Your visit' },
          fields: [
            { key: 'visit', name: { de: 'Tag', en: 'Day' }, type: 'date', show_title: true },
            {
              key: 'topic',
              name: { de: 'Thema', en: 'Topic' },
              type: 'select',
              required: true,
              show_title: true,
              // The first option is already chosen. If customers have to choose one themselves, add a `placeholder`.
              options: [
                option('coffee', 'Kaffee', 'Coffee'),
                option('food', 'Speisen', 'Food'),
                option('team', 'Team', 'Team'),
                option('room', 'Räume', 'Rooms'),
              ],
            },
            { key: 'stars', name: { de: 'Sterne von 1 bis 5', en: 'Stars from 1 to 5' }, type: 'number', show_title: true },
            {
              key: 'text',
              name: { de: 'Deine Nachricht', en: 'Your message' },
              type: 'multiline-text',
              required: true,
              show_title: true,
            },
            {
              key: 'again',
              name: { de: 'Sehen wir uns wieder?', en: 'Will we see you again?' },
              description: { de: '<p>Ja, ich komme gern wieder</p>', en: '<p>Yes, I’d love to come back</p>' },
              type: 'checkbox',
            },
          ],
        },
        {
          name: { de: 'Anhänge', en: 'Attachments' },
          fields: [
            {
              key: 'photos',
              name: { de: 'Fotos', en: 'Photos' },
              type: 'image',
              limit: 3,
              description: { de: 'Bis zu drei Bilder', en: 'Up to three pictures' },
            },
            {
              key: 'receipt',
              name: { de: 'Beleg', en: 'Receipt' },
              type: 'file',
              limit: 1,
              size_limit: 5,
              file_types: ['application/pdf', 'image/jpeg', 'image/png'],
            },
          ],
        },
      ],
    },
  },
  {
    id: 8,
    title: { de: 'Fundbüro', en: 'Lost and found' },
    description: {
      de: 'Schirm, Buch oder Handschuh vergessen? Wir suchen gleich danach.',
      en: 'Left an umbrella, a book or a glove behind? We start looking right away.',
    },
    form_definition: {
      hide_form_submission_history: true,
      sections: [
        {
          name: '',
          fields: [
            {
              key: 'thing',
              name: { de: 'Was fehlt dir?', en: 'What are you missing?' },
              type: 'text',
              required: true,
              show_title: true,
            },
            { key: 'when', name: { de: 'Wann warst du bei uns?', en: 'When were you with us?' }, type: 'date', show_title: true },
            {
              key: 'contact',
              name: { de: 'Wie erreichen wir dich?', en: 'How can we reach you?' },
              type: 'text',
              required: true,
              show_title: true,
            },
          ],
        },
      ],
    },
  },
]

export const forms = sampleData(() => sampleForms)
