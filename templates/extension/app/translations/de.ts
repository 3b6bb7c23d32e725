export const de = {
  title: 'Hallo!',
  text: 'Hier beginnt EXTENSION_ID.',
}
