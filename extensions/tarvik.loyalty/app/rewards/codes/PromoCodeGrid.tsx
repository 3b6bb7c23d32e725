import { Card, GridRow, groupRows, ListView, Text, TouchableOpacity, View, variable } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useCallback, useMemo } from 'react'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import type { PromoCodeRecord } from '../../records'
import { getValidity } from './promoCodes'

export interface CodeList {
  items: PromoCodeRecord[]
  isLoading: boolean
  hasFailed: boolean
}

interface PromoCodeGridProps {
  list: CodeList
  emptyText?: string
  onOpen: (record: PromoCodeRecord) => void
  onRefresh?: () => void
}

const COLUMNS = 2
const atEnd = { paddingBottom: 15 }

/** Shows promo codes as cards in two columns. */
export function PromoCodeGrid({ list, emptyText, onOpen, onRefresh }: PromoCodeGridProps) {
  const rows = useMemo(() => groupRows(list.items, COLUMNS), [list.items])
  const renderRow = useCallback(
    (records: PromoCodeRecord[]) => (
      <GridRow columns={COLUMNS} styleName="md-gutter-horizontal md-gutter-top" style={{ columnGap: variable('mediumGutter') }}>
        {records.map(record => (
          <PromoCodeCard key={record.id} record={record} onOpen={onOpen} />
        ))}
      </GridRow>
    ),
    [onOpen],
  )
  return (
    <ListView
      testID="promoCodes.list"
      data={rows}
      loading={list.isLoading}
      renderRow={renderRow}
      contentContainerStyle={atEnd}
      onRefresh={onRefresh}
      RefreshControl={onRefresh && RefreshControl}
      emptyView={
        list.hasFailed && onRefresh ? (
          <LoadFailure isPart onRetry={onRefresh} />
        ) : (
          emptyText && <Text styleName="h-center xl-gutter">{emptyText}</Text>
        )
      }
    />
  )
}

const picture = { width: '100%', aspectRatio: 1, borderTopLeftRadius: 4, borderTopRightRadius: 4 }
const fallback = require('../../assets/images/image-fallback.png')

function PromoCodeCard({ record, onOpen }: { record: PromoCodeRecord; onOpen: (record: PromoCodeRecord) => void }) {
  const { bounty } = record
  const { isExpired, lines } = getValidity(record)
  return (
    <TouchableOpacity
      testID={String(bounty?.id ?? '')}
      accessibilityRole="button"
      style={{ flex: 1, opacity: isExpired ? 0.5 : 1 }}
      onPress={() => onOpen(record)}
    >
      <Card style={{ flex: 1 }}>
        <FastImage
          accessible={false}
          source={bounty?.image ? { uri: bounty.image } : undefined}
          defaultSource={fallback}
          style={picture}
        />
        <View styleName="md-gutter">
          <Text styleName="bold-font" numberOfLines={3}>
            {bounty?.name}
          </Text>
          {lines.map(line => (
            <Text key={line} numberOfLines={3} style={small}>
              {line}
            </Text>
          ))}
        </View>
      </Card>
    </TouchableOpacity>
  )
}

const small = { fontSize: 13, lineHeight: 18, marginTop: 4 }
