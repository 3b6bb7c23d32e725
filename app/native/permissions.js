/**
 * Why the app asks for something, as iOS shows it in the customer's language. Motion and reminders are never asked for, but
 * packages hold the calls, and the store wants a text for each.
 */
const infoPlist = ({ camera, photos, location, calendar, reminders, motion, tracking }) => ({
  NSCameraUsageDescription: camera,
  NSPhotoLibraryUsageDescription: photos,
  NSLocationWhenInUseUsageDescription: location,
  NSCalendarsUsageDescription: calendar,
  NSCalendarsFullAccessUsageDescription: calendar,
  NSRemindersUsageDescription: reminders,
  NSRemindersFullAccessUsageDescription: reminders,
  NSMotionUsageDescription: motion,
  NSUserTrackingUsageDescription: tracking,
})

module.exports = { infoPlist }
