/** The reasons that iOS shows when the app asks for a permission. The App Store also requires some that the app never shows. */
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
