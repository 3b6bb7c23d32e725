import { mayLoad, postScript } from './pages'

test.each([
  ['https://dorva.example', true, true],
  ['about:blank', true, true],
  ['data:text/html,hi', true, false],
  ['data:text/html,hi', false, true],
  ['blob:https://dorva.example/1', false, true],
  ['javascript:alert(1)', false, false],
  ['intent://scan/#Intent;end', true, false],
  ['tel:+43660', true, false],
])('%s in the page itself: %s', (url, isTopFrame, loads) => expect(mayLoad(url, isTopFrame)).toBe(loads))

test('a message reaches its page as data, and no other page', () => {
  const posted = jest.fn()
  const run = (origin: string) =>
    new Function('location', 'window', postScript({ text: `"); steal("` }, 'https://dorva.example'))(
      { origin },
      { postMessage: posted },
    )
  run('https://evil.example')
  expect(posted).not.toHaveBeenCalled()
  run('https://dorva.example')
  expect(posted).toHaveBeenCalledWith({ text: `"); steal("` }, 'https://dorva.example')
})
