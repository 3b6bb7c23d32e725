import type { AnyComponent, AnyProps } from '@app/kit'
import type { AppSettings } from '@app/settings/app'
import { getAppSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { getTranslation } from './texts'

type Kind = 'ImageSwiper' | 'Text'

const mappers: Record<Kind, (props: AnyProps, settings?: AppSettings) => AnyProps> = {
  ImageSwiper: (props, settings) => ({
    images: (settings?.pictures ?? []).flatMap(({ image }) => image || []),
    size: settings?.login_slider_size,
    ...props,
  }),
  Text: props => ({ ...props, text: props.text || getTranslation(props.translationKey ?? '') }),
}

/** Fills a component's props from the client's settings and texts. Props from the screen's configuration take precedence. */
export const withConfigMapper = (Component: AnyComponent, kind: Kind) =>
  function ExtensionSettingsMapper(props: AnyProps) {
    return <Component {...mappers[kind](props, useSelector(getAppSettings))} />
  }
