/**
 * Why the app asks for something, as iOS shows it in the customer's language. Without its text iOS ends the app when a customer saves
 * a picture, or takes a video for a web page. Motion and reminders are never asked for, but packages hold the calls, and the store
 * wants a text for each. It takes a text about tracking for a promise that the app tracks.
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
