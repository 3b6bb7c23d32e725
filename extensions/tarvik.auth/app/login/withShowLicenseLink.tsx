import { copyStatics } from '@app/framework'
import { bindStyle, Text, View } from '@app/kit'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import type { Open } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType, ReactNode } from 'react'
import { openDocument } from 'tarvik.vrelmont/app/links/openPage'
import { ext } from '../names'
import { getDocuments } from '../terms/documents'
import { t } from '../texts'
import { isInstalled } from './loginOptions'

/** Functions that render the links at the end of a screen. */
export interface LegalLinks {
  showLicenseLink: (containerStyle?: object) => ReactNode
  showAccessibilityStatementLink: (containerStyle?: object) => ReactNode
}

const open: Open = (screen: string, params?: object) => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, screen)

/** Gives a screen two props that render the links to the licences and the accessibility statement. */
export function withShowLicenseLink<Props extends object>(Component: ComponentType<Props & LegalLinks>): ComponentType<Props> {
  const Links = bindStyle(ext('withShowLicenseLink'))<{ ownProps: Props }>(({ style, ownProps }) => {
    const statement = useSelector(state => getDocuments(state).accessibility)

    const showLicenseLink = (containerStyle?: object) =>
      isInstalled('tarvik.license') && (
        <View style={{ marginTop: 50, marginBottom: 20, ...containerStyle }}>
          <Text
            styleName="h-center"
            accessibilityRole="button"
            testID="auth.licenses"
            style={style.link}
            onPress={() => open('tarvik.license.LicenseScreen')}
          >
            {t('withShowLicenseLink.showLicenseText')}
          </Text>
        </View>
      )
    const showAccessibilityStatementLink = (containerStyle?: object) =>
      Boolean(statement && isInstalled('brivola.web-view')) && (
        <View style={{ marginBottom: 30, ...containerStyle }}>
          <Text
            styleName="h-center"
            accessibilityRole="link"
            testID="auth.accessibilityStatement"
            style={style.accessibilityLink}
            onPress={() => openDocument({ url: statement, title: t('loginFlow.accessibilityStatementLinkText') })}
          >
            {t('loginFlow.accessibilityStatementLinkText')}
          </Text>
        </View>
      )
    return <Component {...ownProps} {...{ showLicenseLink, showAccessibilityStatementLink }} />
  })
  return copyStatics(Component, (props: Props) => <Links ownProps={props} />) as ComponentType<Props>
}
