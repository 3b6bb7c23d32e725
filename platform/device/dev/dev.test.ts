import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'

test('dev.reset restores the initial state of all simulated services', async () => {
  await storage.setItem('key', 'text')
  expect(dev.storage.entries.get('key')).toBe('text')
  dev.reset()
  expect(await storage.getItem('key')).toBeNull()
})
