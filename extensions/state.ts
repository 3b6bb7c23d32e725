type SliceOf<R extends (...given: never[]) => unknown> = ReturnType<R>

declare module '@app/resources' {
  /** The state of each extension that has a reducer. Add a line for each new one. */
  interface State {
    /** The state of an optional extension, which only some builds include. */
    'tarvik.partner-card'?: { partnerCardNumber?: string }
    'brivola.about': SliceOf<typeof import('brivola.about/app/state').reducer>
    'brivola.application': SliceOf<typeof import('brivola.application/app/state/reducer').reducer>
    'brivola.cms': SliceOf<typeof import('brivola.cms/app/state').reducer>
    'brivola.favorites': SliceOf<typeof import('brivola.favorites/app/favorites').reducer>
    'brivola.i18n': SliceOf<typeof import('brivola.i18n/app/state').reducer>
    'brivola.navigation': SliceOf<typeof import('brivola.navigation/app/state').reducer>
    'brivola.page': SliceOf<typeof import('brivola.page/app/state').reducer>
    'brivola.rss-videos': SliceOf<typeof import('brivola.rss-videos/app/state').reducer>
    'brivola.theme': SliceOf<typeof import('brivola.theme/app/state/reducer').reducer>
    'brivola.video': SliceOf<typeof import('brivola.video/app/state').reducer>
    'brivola.vimeo': SliceOf<typeof import('brivola.vimeo/app/state').reducer>
    'brivola.youtube': SliceOf<typeof import('brivola.youtube/app/feed/state').reducer>
    'tarvik.animations': SliceOf<typeof import('tarvik.animations/app/clientAnimations').reducer>
    'tarvik.auth': SliceOf<typeof import('tarvik.auth/app/state/reducer').reducer>
    'tarvik.cms': SliceOf<typeof import('tarvik.cms/app/models').reducer>
    'tarvik.events': SliceOf<typeof import('tarvik.events/app/state').reducer>
    'tarvik.firebase': SliceOf<typeof import('tarvik.firebase/app/state').reducer>
    'tarvik.form-builder': SliceOf<typeof import('tarvik.form-builder/app/state').reducer>
    'tarvik.invoice': SliceOf<typeof import('tarvik.invoice/app/state').reducer>
    'tarvik.locations': SliceOf<typeof import('tarvik.locations/app/state/state').reducer>
    'tarvik.loyalty': SliceOf<typeof import('tarvik.loyalty/app/state/reducer').reducer>
    'tarvik.loyalty-card': SliceOf<typeof import('tarvik.loyalty-card/app/state').reducer>
    'tarvik.messaging-center': SliceOf<typeof import('tarvik.messaging-center/app/state').reducer>
    'tarvik.news': SliceOf<typeof import('tarvik.news/app/state').reducer>
    'tarvik.page': SliceOf<typeof import('tarvik.page/app/pages').reducer>
    'tarvik.vrelmont': SliceOf<typeof import('tarvik.vrelmont/app/state/reducer').reducer>
  }
}
