import { act, renderHook } from '@testing-library/react-native'
import { oneAtATime, useBusy } from './oneAtATime'

/** Returns a task that runs until the test ends it with `ends`. */
function slowTask() {
  const ends: { resolve: (value: unknown) => void; reject: (error: Error) => void }[] = []
  const task = jest.fn(() => new Promise((resolve, reject) => ends.push({ resolve, reject })))
  return { task, ends }
}

test('if a task is called while it is running, it runs only once, and both callers get its result or error', async () => {
  const { task, ends } = slowTask()
  const both = [oneAtATime('send', task), oneAtATime('send', task)]
  ends[0]!.reject(new Error('No network'))
  await Promise.all(both.map(call => expect(call).rejects.toThrow('No network')))

  const next = oneAtATime('send', task)
  ends[1]!.resolve('sent')
  await expect(next).resolves.toBe('sent')
  expect(task).toHaveBeenCalledTimes(2)
})

test('pressing a button twice quickly runs its task only once', async () => {
  const { task, ends } = slowTask()
  const [first, second, other] = ['reward:5', 'reward:5', 'reward:6'].map(key => renderHook(() => useBusy(key)).result)
  act(() => {
    first!.current.run(task)
    first!.current.run(task)
    second!.current.run(task)
  })
  expect([first, second, other].map(hook => hook!.current.isBusy)).toEqual([true, true, false])
  expect(task).toHaveBeenCalledTimes(1)
  await act(async () => ends[0]!.resolve('done'))
  expect(second!.current.isBusy).toBe(false)
})

test('if a task closes the screen, its button stays busy, so that another press does nothing', async () => {
  const { task, ends } = slowTask()
  const { result } = renderHook(() => useBusy())
  act(() => result.current.run(task))
  await act(async () => ends[0]!.resolve('leaving'))
  act(() => result.current.run(task))
  expect(result.current.isBusy).toBe(true)
  expect(task).toHaveBeenCalledTimes(1)
})
