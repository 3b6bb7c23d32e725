import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { useText } from '../texts'

/** Returns one filter of each kind. */
export function useFilters(): FilterItem[] {
  const text = useText()
  return [
    {
      attribute: 'category',
      type: 'multi-select',
      label: text('Kategorie', 'Category'),
      options: [
        { value: 'drinks', name: text('Getränke', 'Drinks') },
        { value: 'beans', name: text('Kaffeebohnen', 'Coffee beans') },
        { value: 'breakfast', name: text('Frühstück und Kuchen', 'Breakfast and cakes') },
        { value: 'workshops', name: text('Kurse', 'Workshops') },
      ],
    },
    { attribute: 'redeemable', type: 'boolean', name: text('Jetzt einlösbar', 'Redeemable now') },
    { attribute: 'name', type: 'text', label: text('Name der Prämie', 'Name of the reward') },
    { attribute: 'points', type: 'range', label: text('Sterne', 'Stars') },
    {
      attribute: 'shop',
      type: 'radio',
      label: text('Filiale', 'Café'),
      options: [
        { value: 1, name: 'Mitte' },
        { value: 2, name: 'Ring' },
      ],
    },
  ]
}
