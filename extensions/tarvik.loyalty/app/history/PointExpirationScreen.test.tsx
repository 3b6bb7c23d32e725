import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { render, screen } from '@testing-library/react-native'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import PointExpirationScreen from './PointExpirationScreen'

beforeAll(loadTexts)

test('expiring points without a date are listed without one', async () => {
  const activities = [
    { uuid: '1', remaining_points: 40, expiration_date: '2027-01-20T00:00:00Z' },
    { uuid: '2', remaining_points: 25, expiration_date: null },
  ]
  serve({ 'points-expiring': answerWith(200, { sum: 65, activities }) })
  startStore().signIn({})
  render(
    <QueryClientProvider client={queryClient}>
      <PointExpirationScreen />
    </QueryClientProvider>,
  )
  expect(await screen.findByText('25 Points')).toBeTruthy()
  expect(screen.getAllByText(/expire on/).map(({ props }) => props.children)).toEqual(['expire on 20.1.2027'])
  queryClient.clear()
})
