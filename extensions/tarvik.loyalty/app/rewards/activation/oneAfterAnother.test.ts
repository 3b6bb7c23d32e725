import { runViaPriorityQueue } from './oneAfterAnother'

beforeEach(() => jest.useFakeTimers())

test("activations of rewards are sent one at a time, in their order, and one that fails or gets no response doesn't block the others", async () => {
  const log: string[] = []
  const change = (name: string, job: () => Promise<unknown>) =>
    runViaPriorityQueue({
      job: () => {
        log.push(`${name} sent`)
        return job()
      },
      notifier: ({ success }) => {
        log.push(`${name} ${success ? 'done' : 'failed'}`)
        // The next change doesn't wait for this.
        return new Promise(() => {})
      },
    })
  change('first', () => new Promise(resolve => setTimeout(resolve, 100)))
  change('second', () => Promise.reject(new Error('No network')))
  change('third', () => new Promise(() => {}))
  change('fourth', async () => 'ok')
  await jest.advanceTimersByTimeAsync(0)
  expect(log).toEqual(['first sent'])

  await jest.advanceTimersByTimeAsync(40_000)
  expect(log).toEqual([
    'first sent',
    'first done',
    'second sent',
    'second failed',
    'third sent',
    'third failed',
    'fourth sent',
    'fourth done',
  ])
})
