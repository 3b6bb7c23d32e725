import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { type AnyProps, bindStyle, Caption, Divider, type Style, View, withFont } from '@app/kit'
import { hasOnlyFailed, isSameId } from '@app/resources'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../../names'
import { HelpRow, useHelp } from '../../points/help'
import { fetchPointPoolRelationships } from '../../state/requests'
import { getPointPoolRelationships } from '../../state/selectors'
import { t } from '../../texts'

/** Shows the client's explanation of how to earn points. */
export const HelpComponent = bindStyle(ext('HelpSection'))<{ testID?: string }>(({ style, testID = 'helpSection' }) => {
  const help = useHelp()
  if (!help) return null
  const { header, lines, footer } = help
  return (
    <View testID={testID || undefined} style={style.wrapper}>
      <View style={{ paddingVertical: 20, ...style.container }}>
        <Caption styleName="bold-font" style={{ marginBottom: 15, ...withFont(style.title) }}>
          {t('pointsDescriptionTitle')}
        </Caption>
        {header ? (
          <View style={{ marginBottom: 15, ...style.headerWrapper }}>
            <VrelHtml styleName="" html={header} />
          </View>
        ) : null}
        <View style={{ marginTop: 5 }}>
          {lines.map((line, index) => (
            <View key={index}>
              <HelpRow line={line} gap={20} />
              {index < lines.length - 1 && <Divider styleName="line" style={{ marginVertical: 10 }} />}
            </View>
          ))}
        </View>
        {footer ? (
          <View style={{ marginTop: 15, ...style.footerWrapper }}>
            <VrelHtml styleName="" html={footer} />
          </View>
        ) : null}
      </View>
    </View>
  )
})

interface PointPoolComponentProps extends TreeComponentProps, AnyProps {
  /** HTML with a placeholder for the points. */
  text?: string
  pointPoolId?: string
  point_pool_id?: string
  style?: { container?: object; customTagStyles?: Style }
}

/** Shows a text written by the client, including the customer's balance of one kind of points. */
export function PointPoolComponent(props: PointPoolComponentProps) {
  const { text, pointPoolId, point_pool_id, componentMounted, reportData, tryAgain, style, ...more } = props
  const { testID = 'pointPoolComponent', ...html } = more
  const id = pointPoolId || point_pool_id || ''
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticated)
  const relationships = useSelector(getPointPoolRelationships)
  const func = () => dispatch(fetchPointPoolRelationships())
  useTreeDependencies(componentMounted, id !== '' && { name: 'fetchPointPoolRelationships', func, showsPoints: true })

  // Visitors have no points, so trying again wouldn't help them.
  if (!isSignedIn) return null
  if (hasOnlyFailed(relationships)) return <MissingPart data={relationships} tryAgain={tryAgain} />
  const relationship = relationships.find(({ point_pool }) => isSameId(point_pool?.id, id))
  if (!relationship || typeof text !== 'string') return null
  const points = formatNumberWithLocale(relationship.points ?? 0)
  return (
    <View testID={testID || undefined} style={style?.container}>
      <VrelHtml
        {...html}
        styleName=""
        customTagStyles={style?.customTagStyles}
        html={text.replace('{{point_pool_points}}', () => points)}
      />
    </View>
  )
}
