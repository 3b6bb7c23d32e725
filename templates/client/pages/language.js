// Each page contains its text in all languages. Shows the reader's language, or the first one if the page lacks theirs.
const texts = [...document.querySelectorAll('body > [lang]')]
const languages = texts.map(text => text.lang)
const language = languages.find(each => navigator.language.startsWith(each)) ?? languages[0]
for (const text of texts) text.hidden = text.lang !== language
if (language) document.documentElement.lang = language
