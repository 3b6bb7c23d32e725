import { render } from '@testing-library/react-native'
import { FeaturedPlaces } from './FeaturedPlaces'

test("a featured place without a picture doesn't leave an empty space above the list", async () => {
  const { toJSON } = await render(<FeaturedPlaces places={[{ id: 1, image: '' }]} height={200} navigation={{} as any} />)
  expect(toJSON()).toBeNull()
})
