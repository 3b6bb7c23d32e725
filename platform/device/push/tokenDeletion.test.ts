import { dev } from '@app/device/dev'
import { push } from '@app/device/push'

beforeEach(() => dev.reset())

test("a push token that couldn't be deleted on logout isn't used for the next customer", async () => {
  const heard: string[] = []
  push.onToken(token => heard.push(token))
  const former = await push.token()
  dev.push.hangs = true
  void push.deleteToken()
  await dev.push.changeToken(former)
  dev.push.hangs = false

  const next = await push.token()
  expect(next).not.toBe(former)
  expect(heard).toEqual([])
  await dev.push.changeToken('renewed')
  expect(await push.token()).toBe('renewed')
  expect(heard).toEqual(['renewed'])
})
