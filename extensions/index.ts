import type { Registry } from '@app/framework'
import * as brivolaAbout from 'brivola.about'
import * as brivolaAnalytics from 'brivola.analytics'
import * as brivolaApplication from 'brivola.application'
import * as brivolaCms from 'brivola.cms'
import * as brivolaFavorites from 'brivola.favorites'
import * as brivolaFonts from 'brivola.fonts'
import * as brivolaI18n from 'brivola.i18n'
import * as brivolaLayouts from 'brivola.layouts'
import * as brivolaNavigation from 'brivola.navigation'
import * as brivolaPage from 'brivola.page'
import * as brivolaPermissions from 'brivola.permissions'
import * as brivolaPersist from 'brivola.persist'
import { keepSlices } from 'brivola.persist/app/persistence'
import * as brivolaRedux from 'brivola.redux'
import * as brivolaRss from 'brivola.rss'
import * as brivolaRssVideos from 'brivola.rss-videos'
import * as brivolaSubNavigation from 'brivola.sub-navigation'
import * as brivolaTheme from 'brivola.theme'
import * as brivolaVideo from 'brivola.video'
import * as brivolaVimeo from 'brivola.vimeo'
import * as brivolaWebView from 'brivola.web-view'
import * as brivolaYoutube from 'brivola.youtube'
import * as tarvikAnimations from 'tarvik.animations'
import * as tarvikAppstoreRatings from 'tarvik.appstore-ratings'
import * as tarvikAuth from 'tarvik.auth'
import * as tarvikBarcode from 'tarvik.barcode'
import * as tarvikCamera from 'tarvik.camera'
import * as tarvikCms from 'tarvik.cms'
import * as tarvikCoreUi from 'tarvik.core-ui'
import * as tarvikEvents from 'tarvik.events'
import * as tarvikFacebook from 'tarvik.facebook'
import * as tarvikFbnewsfeed from 'tarvik.fbnewsfeed'
import * as tarvikFirebase from 'tarvik.firebase'
import * as tarvikFirebasePhoneAuth from 'tarvik.firebase-phone-auth'
import * as tarvikFormBuilder from 'tarvik.form-builder'
import * as tarvikGoogleSignin from 'tarvik.google-signin'
import * as tarvikInvoice from 'tarvik.invoice'
import * as tarvikLicense from 'tarvik.license'
import * as tarvikLocations from 'tarvik.locations'
import * as tarvikLoyalty from 'tarvik.loyalty'
import * as tarvikLoyaltyCard from 'tarvik.loyalty-card'
import * as tarvikMessagingCenter from 'tarvik.messaging-center'
import * as tarvikNews from 'tarvik.news'
import * as tarvikPage from 'tarvik.page'
import * as tarvikRatings from 'tarvik.ratings'
import * as tarvikVethora from 'tarvik.vethora'
import * as tarvikVrelmont from 'tarvik.vrelmont'
import * as tarvikWebView from 'tarvik.web-view'
import { storedCopies, storedSlices } from './storedSlices'

keepSlices(storedSlices, storedCopies)

/**
 * All extensions of the app. Only this file imports their `index.ts`, which runs at startup. The order matters: store slices,
 * texts and app actions are set up in this order.
 */
export const extensionRegistry = {
  'tarvik.animations': tarvikAnimations,
  'tarvik.appstore-ratings': tarvikAppstoreRatings,
  'tarvik.auth': tarvikAuth,
  'tarvik.barcode': tarvikBarcode,
  'tarvik.vethora': tarvikVethora,
  'tarvik.camera': tarvikCamera,
  'tarvik.cms': tarvikCms,
  'tarvik.core-ui': tarvikCoreUi,
  'tarvik.events': tarvikEvents,
  'tarvik.facebook': tarvikFacebook,
  'tarvik.fbnewsfeed': tarvikFbnewsfeed,
  'tarvik.firebase-phone-auth': tarvikFirebasePhoneAuth,
  'tarvik.firebase': tarvikFirebase,
  'tarvik.form-builder': tarvikFormBuilder,
  'tarvik.google-signin': tarvikGoogleSignin,
  'tarvik.vrelmont': tarvikVrelmont,
  'tarvik.invoice': tarvikInvoice,
  'tarvik.license': tarvikLicense,
  'tarvik.locations': tarvikLocations,
  'tarvik.loyalty-card': tarvikLoyaltyCard,
  'tarvik.loyalty': tarvikLoyalty,
  'tarvik.messaging-center': tarvikMessagingCenter,
  'tarvik.news': tarvikNews,
  'tarvik.page': tarvikPage,
  'tarvik.ratings': tarvikRatings,
  'tarvik.web-view': tarvikWebView,
  'brivola.about': brivolaAbout,
  'brivola.analytics': brivolaAnalytics,
  'brivola.application': brivolaApplication,
  'brivola.cms': brivolaCms,
  'brivola.favorites': brivolaFavorites,
  'brivola.fonts': brivolaFonts,
  'brivola.i18n': brivolaI18n,
  'brivola.layouts': brivolaLayouts,
  'brivola.navigation': brivolaNavigation,
  'brivola.page': brivolaPage,
  'brivola.permissions': brivolaPermissions,
  'brivola.persist': brivolaPersist,
  'brivola.redux': brivolaRedux,
  'brivola.rss-videos': brivolaRssVideos,
  'brivola.rss': brivolaRss,
  'brivola.sub-navigation': brivolaSubNavigation,
  'brivola.theme': brivolaTheme,
  'brivola.video': brivolaVideo,
  'brivola.vimeo': brivolaVimeo,
  'brivola.web-view': brivolaWebView,
  'brivola.youtube': brivolaYoutube,
} satisfies Registry
