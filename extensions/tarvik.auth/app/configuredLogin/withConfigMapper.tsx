import type { AnyComponent } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { getTranslation } from './texts'

type Kind = 'ImageSwiper' | 'Text'
type AppSettings = ReturnType<typeof getAppSettings>

const mappers: Record<Kind, (settings: AppSettings, props: { text?: string; translationKey?: string }) => object> = {
  ImageSwiper: settings => ({
    images: (settings?.pictures ?? []).flatMap(({ image }) => image || []),
    size: settings?.login_slider_size,
  }),
  Text: (_, { text, translationKey = '' }) => ({ text: text || getTranslation(translationKey) }),
}

/** Fills a component's props from the client's settings and texts. Props from the screen's configuration take precedence. */
export const withConfigMapper = (Component: AnyComponent, kind: Kind) =>
  function ExtensionSettingsMapper(props: { text?: string; translationKey?: string }) {
    const settings = useSelector(getAppSettings)
    const { text, translationKey } = props
    const mapped = useMemo(() => mappers[kind](settings, { text, translationKey }), [settings, text, translationKey])
    const configured = Object.fromEntries(Object.entries(props).filter(([name, value]) => name !== 'text' || value))
    return <Component {...mapped} {...configured} />
  }
