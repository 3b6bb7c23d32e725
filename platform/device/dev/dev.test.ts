import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'

test('dev.reset empties the simulated storage', async () => {
  await storage.setItem('key', 'text')
  expect(dev.storage.entries.get('key')).toBe('text')
  dev.reset()
  expect(await storage.getItem('key')).toBeNull()
})
