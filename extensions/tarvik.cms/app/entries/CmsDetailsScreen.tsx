import { bindStyle, Screen } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import type { CmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'
import { ext } from '../names'
import { CmsHTMLItem } from './CmsHTMLItem'
import { linkSourceOf } from './entryRules'

type Params = { model?: CmsModel; instanceData?: CmsInstance }

/** Shows an entry on one of the client's web pages. */
export default bindStyle(ext('CmsDetailsScreen'))<ScreenProps<Params>>(({ route }) => {
  const { model, instanceData } = getRouteParams({ route })
  return (
    <Screen testID="screen.cmsDetails">
      {model?.html_layout ? (
        <CmsHTMLItem
          source={{ uri: `${model.html_layout}?screen=details` }}
          webviewProps={instanceData}
          linkSource={linkSourceOf(model.definition ?? {})}
        />
      ) : null}
    </Screen>
  )
})
