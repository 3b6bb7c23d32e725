export const en = {
  title: 'Hello!',
  text: 'This is where EXTENSION_ID begins.',
}
