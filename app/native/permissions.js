/**
 * The reasons that iOS shows when it asks for a permission, in the customer's language. Without its reason, saving a picture or
 * taking a video for a web page crashes the app. The app never asks for motion and reminders, but the App Store requires these
 * reasons because packages contain the calls. The reason for tracking is optional: the App Store takes it as a declaration that
 * the app tracks.
 */
const infoPlist = ({ camera, microphone, photos, savedPhotos, location, calendar, reminders, motion, tracking }) => ({
  NSCameraUsageDescription: camera,
  NSMicrophoneUsageDescription: microphone,
  NSPhotoLibraryUsageDescription: photos,
  NSPhotoLibraryAddUsageDescription: savedPhotos,
  NSLocationWhenInUseUsageDescription: location,
  NSCalendarsUsageDescription: calendar,
  NSCalendarsFullAccessUsageDescription: calendar,
  NSRemindersUsageDescription: reminders,
  NSRemindersFullAccessUsageDescription: reminders,
  NSMotionUsageDescription: motion,
  ...(tracking && { NSUserTrackingUsageDescription: tracking }),
})

module.exports = { infoPlist }
