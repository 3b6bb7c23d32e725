/**
 * Why the app asks for something, as iOS shows it in the customer's language. Motion and reminders are never asked for, but
 * packages hold the calls, and the store wants a text for each.
 */
const texts = {
  de: {
    camera: 'Mit der Kamera scannst du Belege und Codes.',
    photos: 'Aus deinen Fotos wählst du Belege und dein Profilbild.',
    location: 'Mit deinem Standort findest du Filialen in der Nähe.',
    calendar: 'Termine kommen auf Wunsch in deinen Kalender.',
    reminders: 'Die App liest und schreibt keine Erinnerungen.',
    motion: 'Die App wertet keine Bewegungsdaten aus.',
    tracking: 'Mit deiner Erlaubnis messen wir, über welche Werbung du zu uns findest.',
  },
  en: {
    camera: 'Use the camera to scan receipts and codes.',
    photos: 'Choose receipts and your profile picture from your photos.',
    location: 'Your location shows you the stores nearby.',
    calendar: 'Add events to your calendar if you like.',
    reminders: 'The app neither reads nor writes reminders.',
    motion: 'The app does not use motion data.',
    tracking: 'If you agree, we measure which advertisement led you to us.',
  },
}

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

module.exports = { texts, infoPlist }
