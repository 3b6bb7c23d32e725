import type { Registry } from '@app/framework'
import * as brivolaAbout from 'brivola.about/extension'
import * as brivolaAnalytics from 'brivola.analytics/extension'
import * as brivolaApplication from 'brivola.application/extension'
import * as brivolaCms from 'brivola.cms/extension'
import * as brivolaFavorites from 'brivola.favorites/extension'
import * as brivolaFonts from 'brivola.fonts/extension'
import * as brivolaI18n from 'brivola.i18n/extension'
import * as brivolaLayouts from 'brivola.layouts/extension'
import * as brivolaNavigation from 'brivola.navigation/extension'
import * as brivolaPage from 'brivola.page/extension'
import * as brivolaPermissions from 'brivola.permissions/extension'
import * as brivolaPersist from 'brivola.persist/extension'
import * as brivolaRedux from 'brivola.redux/extension'
import * as brivolaRss from 'brivola.rss/extension'
import * as brivolaRssVideos from 'brivola.rss-videos/extension'
import * as brivolaSubNavigation from 'brivola.sub-navigation/extension'
import * as brivolaTheme from 'brivola.theme/extension'
import * as brivolaVideo from 'brivola.video/extension'
import * as brivolaVimeo from 'brivola.vimeo/extension'
import * as brivolaWebView from 'brivola.web-view/extension'
import * as brivolaYoutube from 'brivola.youtube/extension'
import * as tarvikAnimations from 'tarvik.animations/extension'
import * as tarvikAppstoreRatings from 'tarvik.appstore-ratings/extension'
import * as tarvikAuth from 'tarvik.auth/extension'
import * as tarvikBarcode from 'tarvik.barcode/extension'
import * as tarvikCamera from 'tarvik.camera/extension'
import * as tarvikCms from 'tarvik.cms/extension'
import * as tarvikCoreUi from 'tarvik.core-ui/extension'
import * as tarvikEvents from 'tarvik.events/extension'
import * as tarvikFacebook from 'tarvik.facebook/extension'
import * as tarvikFbnewsfeed from 'tarvik.fbnewsfeed/extension'
import * as tarvikFirebase from 'tarvik.firebase/extension'
import * as tarvikFirebasePhoneAuth from 'tarvik.firebase-phone-auth/extension'
import * as tarvikFormBuilder from 'tarvik.form-builder/extension'
import * as tarvikGoogleSignin from 'tarvik.google-signin/extension'
import * as tarvikInvoice from 'tarvik.invoice/extension'
import * as tarvikLicense from 'tarvik.license/extension'
import * as tarvikLocations from 'tarvik.locations/extension'
import * as tarvikLoyalty from 'tarvik.loyalty/extension'
import * as tarvikLoyaltyCard from 'tarvik.loyalty-card/extension'
import * as tarvikMessagingCenter from 'tarvik.messaging-center/extension'
import * as tarvikNews from 'tarvik.news/extension'
import * as tarvikPage from 'tarvik.page/extension'
import * as tarvikRatings from 'tarvik.ratings/extension'
import * as tarvikVethora from 'tarvik.vethora/extension'
import * as tarvikVrelmont from 'tarvik.vrelmont/extension'
import * as tarvikWebView from 'tarvik.web-view/extension'

/**
 * Every extension of the app. Only what the framework needs is imported here, the `index.ts` of an extension weighs on no start.
 * The order is behaviour: store slices, texts and app actions follow it.
 */
export const extensionRegistry: Registry = {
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
}
