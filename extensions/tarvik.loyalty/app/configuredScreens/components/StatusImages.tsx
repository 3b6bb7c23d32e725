import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { bindStyle, TouchableOpacity, View } from '@app/kit'
import { useQuery } from '@tanstack/react-query'
import type { UserStatus } from 'brivola.application/app/customer/relationship'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { ext, LOYALTY_QUERY_KEYS } from '../../names'
import { fetchPointPoolById } from '../../points/fetchPointPoolById'
import type { Id } from '../../records'

interface StatusImage {
  id: Id
  image?: string
  /** Only used to sort the pictures. They are shown after this date, too. */
  display_until?: string
}

interface StatusImageSet {
  key?: string
  images?: StatusImage[]
  metadata?: { status_mapping?: { status_id?: string; point_pool_image_id?: Id }[] }
}

/** Sorts pictures by date. Those without a date come last. */
export function sortStatusImages(images: StatusImage[]): StatusImage[] {
  const placeOf = ({ display_until: date }: StatusImage) => (date ? `0${date}` : '1')
  return images.filter(image => image?.image).sort((a, b) => (placeOf(a) === placeOf(b) ? 0 : placeOf(a) < placeOf(b) ? -1 : 1))
}

/** Returns the index of the picture for the customer's status. Returns 0 if the status has no picture. */
export function findStatusImage(images: StatusImage[], { metadata }: StatusImageSet, statuses: UserStatus[]): number {
  const reached = statuses.map(({ id }) => String(id))
  const entry = metadata?.status_mapping?.find(mapped => reached.some(id => id === mapped?.status_id))
  return Math.max(
    0,
    images.findIndex(({ id }) => entry !== undefined && id === entry.point_pool_image_id),
  )
}

type SplitDirection = 'vertical' | 'horizontal'

interface LumerraComponentProps extends TreeComponentProps {
  statusKey?: string
  splitDirection?: SplitDirection
  disablePressHandler?: boolean
}

async function fetchStatusImages(statusKey: string): Promise<StatusImageSet> {
  const answer: StatusImageSet = await fetchPointPoolById(statusKey)
  if (answer?.key !== statusKey) throw new Error('Unexpected server response: another point pool')
  return answer
}

/**
 * Shows a picture for each status that customers can reach, such as silver or gold, starting with their current one. The
 * component's name can't change, because clients' settings use it.
 */
export const LumerraComponent = bindStyle(ext('LumerraComponent'))<LumerraComponentProps>(props => {
  const { statusKey = '', componentMounted, testID = 'lumerraComponent', style, splitDirection, disablePressHandler } = props
  const statuses = useSelector(getUserStatus)
  const { width: imageWidth } = useWindowDimensions()
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [LOYALTY_QUERY_KEYS.POINT_POOL, statusKey],
    queryFn: () => fetchStatusImages(statusKey),
    enabled: statusKey !== '',
    retry: false,
  })
  // The screen calls this to load the data. If a request is already in flight, it doesn't send another.
  const func = () => refetch({ cancelRefetch: false, throwOnError: true })
  useTreeDependencies(componentMounted, statusKey !== '' && { name: `fetchLumerraStatusData${statusKey}`, func })

  if (isError && !data) return <LoadFailure isPart isLoading={isFetching} onRetry={refetch} />
  const images = sortStatusImages(Array.isArray(data?.images) ? data.images : [])
  return (
    <ClickableImageSections
      testID={testID}
      images={images.map(({ image }) => image!)}
      initialImageIndex={data ? findStatusImage(images, data, statuses) : 0}
      splitDirection={splitDirection}
      disablePressHandler={disablePressHandler}
      style={{ ...style, imageWidth }}
    />
  )
})

interface ClickableImageSectionsProps {
  /** Addresses of the pictures. */
  images?: string[]
  initialImageIndex?: number
  onSectionClicked?: (index: number) => void
  disablePressHandler?: boolean
  splitDirection?: SplitDirection
  testID?: string
}

const noSize = { width: 0, height: 0 }

/** Shows one of several pictures, divided into as many parts. Pressing the second part shows the second picture, and so on. */
export const ClickableImageSections = bindStyle(ext('ClickableImageSections'))<ClickableImageSectionsProps>(props => {
  const { images = [], initialImageIndex = 0, onSectionClicked, splitDirection = 'vertical', style } = props
  const { testID = 'clickableImageSections', disablePressHandler = false } = props
  const [index, setIndex] = useState(initialImageIndex)
  const [size, setSize] = useState(noSize)
  useEffect(() => setIndex(initialImageIndex), [initialImageIndex])

  const uri = images[index]
  if (!uri) return null
  const isRow = splitDirection === 'vertical'
  const section = isRow ? { height: size.height } : { width: size.width, height: size.height / images.length }
  return (
    <View testID={testID || undefined} style={style.container}>
      {!disablePressHandler && (
        <View style={{ flexDirection: isRow ? 'row' : 'column', ...style.sectionsContainer }}>
          {images.map((image, place) => (
            <TouchableOpacity
              key={`${image}_${place}`}
              testID={`statusImage.section.${place}`}
              accessibilityRole="button"
              accessibilityLabel={`${place + 1} / ${images.length}`}
              activeOpacity={0}
              style={{ ...style.touchableSection, ...section }}
              onPress={() => {
                setIndex(place)
                onSectionClicked?.(place)
              }}
            />
          ))}
        </View>
      )}
      <ScalableImage source={{ uri }} width={style.imageWidth} onSize={setSize} />
    </View>
  )
})
