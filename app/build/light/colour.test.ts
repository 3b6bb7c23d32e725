import readColour from './colour'

const library = require('color')

const channels = (text: string) => text.match(/[\d.]+/g)!.map(Number)

/** What navigation does with the library. */
const changes: Record<string, (read: any, text: string) => any> = {
  'another opacity': (read, text) => read(text).alpha(0.68).rgb().string(),
  'a shadow': (read, text) => read(text).alpha(0.3).toString(),
  fainter: (read, text) => read(text).fade(0.85).string(),
  darker: (read, text) => read(text).darken(0.71).rgb().alpha(0.9).string(),
  'half way to white': (read, text) => read(text).mix(read('#fff'), 0.5).rgb().alpha(0.9).string(),
}

const colours = ['#1a6b3c', '#ffcc00', 'rgb(255, 255, 255)', 'black', '#c02', 'tomato']

test.each(Object.entries(changes))('%s is the same colour as the library makes', (_, change) => {
  for (const colour of colours) {
    const expected = channels(change(library, colour)).map(value => expect.closeTo(value, 0))
    expect(channels(change(readColour, colour))).toEqual(expected)
  }
})

test('dark, light and invisible colours are told apart', () => {
  for (const colour of colours) expect(readColour(colour).isDark()).toBe(library(colour).isDark())
  expect(readColour('white').isLight()).toBe(true)
  expect(['transparent', 'rgba(9, 9, 9, 0)', '#000'].map(colour => readColour(colour).alpha())).toEqual([0, 0, 1])
})
