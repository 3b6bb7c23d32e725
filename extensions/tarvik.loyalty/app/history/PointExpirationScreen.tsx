import { Heading, Screen, ScrollView, Spinner, Text, View } from '@app/kit'
import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { useQuery } from '@tanstack/react-query'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useEffect } from 'react'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { alertFailure } from '../errorTexts'
import { LOYALTY_QUERY_KEYS } from '../names'
import { t } from '../texts'

const headline = { fontSize: 25, lineHeight: 32 }
const message = { fontSize: 18, lineHeight: 26, textAlign: 'center', margin: 20 }
const row = { flexDirection: 'row', paddingHorizontal: 20, paddingVertical: 6 }

/**
 * Formats a date as a day in UTC, because the server's days begin at midnight UTC. Returns undefined if the date is missing or
 * unreadable.
 */
function dayOf(date = ''): string | undefined {
  const day = new Date(date)
  return Number.isNaN(day.getTime()) ? undefined : `${day.getUTCDate()}.${day.getUTCMonth() + 1}.${day.getUTCFullYear()}`
}

/** Shows how many points will expire soon, and when. */
export default function PointExpirationScreen() {
  const { data, error, isFetching, refetch } = useQuery({ queryKey: [LOYALTY_QUERY_KEYS.EXPIRING_POINTS], queryFn: load })
  useEffect(() => {
    // During a reload, the error is that of the last request.
    if (error && !isFetching) alertFailure(error)
  }, [error, isFetching])
  if (isFetching && !data) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  return (
    <Screen testID="pointExpiration">
      {!data ? (
        <LoadFailure testID="errorView" onRetry={refetch} />
      ) : data.sum > 0 ? (
        <Expiring {...data} />
      ) : (
        <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
          <Heading style={headline}>{t('expiringPoints.expireScreenHeader2')}</Heading>
          <Text style={message}>{t('expiringPoints.expireScreenText2')}</Text>
        </View>
      )}
    </Screen>
  )
}

const Expiring = ({ sum, activities }: ExpiringPoints) => (
  <ScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', paddingVertical: 30 }}>
    <Heading styleName="h-center" style={headline}>
      {t('expiringPoints.expireScreenHeader1')}
    </Heading>
    <Text style={message}>{t('expiringPoints.expireScreenText1', { count: sum, points: formatNumberWithLocale(sum) })}</Text>
    {activities.map(({ uuid, remaining_points: points, expiration_date }) => {
      const date = dayOf(expiration_date)
      return (
        <View key={uuid} testID="pointExpiration.line" style={row}>
          <Text styleName="bold-font" style={{ flex: 3 }}>
            {t('expiringPoints.expireScreenDetailsPoints', { count: points, points: formatNumberWithLocale(points) })}
          </Text>
          <Text style={{ flex: 5 }}>{date && t('expiringPoints.expireScreenDetailsDate', { date })}</Text>
        </View>
      )
    })}
  </ScrollView>
)

interface ExpiringPoints {
  sum: number
  activities: { uuid: string; remaining_points: number; expiration_date?: string }[]
}

async function load(): Promise<ExpiringPoints> {
  const answer = await apiRequest<Partial<ExpiringPoints>>(path`/customer-relationships/${getClientId()}/points-expiring/`)
  return { sum: answer.sum || 0, activities: answer.activities?.filter(Boolean) ?? [] }
}
