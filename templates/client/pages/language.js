// Each page contains its text in all languages. Shows the one in the page's address (`?lang=en`), which is the app's language, or
// the browser's. If the page lacks it, shows the first one.
const texts = [...document.querySelectorAll('body > [lang]')]
const languages = texts.map(text => text.lang)
const wanted = new URLSearchParams(location.search).get('lang') ?? navigator.language
const language = languages.find(each => wanted.startsWith(each)) ?? languages[0]
for (const text of texts) text.hidden = text.lang !== language
if (language) document.documentElement.lang = language
