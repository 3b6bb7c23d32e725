/**
 * The reasons that iOS shows when the app asks for a permission. Without the reason, the app would crash. The App Store also
 * requires reasons for motion and reminders, which the app never asks for. Only apps that track customers may give a reason for
 * tracking.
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
