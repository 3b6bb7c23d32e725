/*
 * Renders the same HTML sample through two components, then a short fragment, and finally whatever
 * is typed into a field. The samples are module constants in two languages, and the component
 * picks one of them by language. Preview keeps the typed source in its own state, so typing does
 * not render the fixed samples again.
 */
import { TextInput, View } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { useState } from 'react'
import { ToggleHtml } from 'tarvik.vrelmont/app/texts/ToggleHtml'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { useText } from '../texts'

/**
 * Both samples insert this address while the module loads, so it has to be declared before them.
 */
const photo = `${getBuildConfig().serverApiEndpoint}/media/banner-1.jpg`

/**
 * Covers a heading, emphasis, both kinds of list, line breaks, an image with its size and two
 * forms of link: one without a scheme and one with mailto.
 */
const german = `<h2>Sommerfest im Café</h2>
<p>Am <b>Samstag</b> gibt es <em>doppelte Punkte</em> auf jedes Getränk.</p>
<ul><li>Eiskaffee um 3,20 €</li><li>Kuchen nach Wahl, solange der Vorrat reicht, auch zum Mitnehmen</li></ul>
<ol><li>Code scannen</li><li>Punkte sammeln</li></ol>
<p>Näheres auf <a href="dorva.example/fest">unserer Seite</a><br><br>oder per <a href="mailto:hallo@dorva.example">E-Mail</a>.</p>
<img src="${photo}" alt="Eiskaffee" width="1200" height="600">`

/**
 * Has the same tags in the same order as the German sample, so that both languages exercise the
 * same rendering.
 */
const english = `<h2>Summer party at the café</h2>
<p>On <b>Saturday</b> you earn <em>double points</em> for every drink.</p>
<ul><li>Iced coffee for €3.20</li><li>A cake of your choice while stocks last, also to take away</li></ul>
<ol><li>Scan the code</li><li>Collect points</li></ol>
<p>More on <a href="dorva.example/party">our page</a><br><br>or by <a href="mailto:hello@dorva.example">e-mail</a>.</p>
<img src="${photo}" alt="Iced coffee" width="1200" height="600">`

export function HtmlTexts() {
  const text = useText()
  const html = text(german, english)
  // The fragment differs from the long sample on purpose-relevant points: its image has no width,
  // height or alt text, and its last paragraph is not closed.
  return (
    <View style={{ gap: 12 }}>
      <VrelHtml html={html} styleName="" testID="components.html" />
      <VrelHtml html={`<p>before</p><img src="${photo}"><p>after`} styleName="" />
      <ToggleHtml html={html} styleName="" />
      <Preview />
    </View>
  )
}

/** Lets clients try out an HTML text before they publish it. */
function Preview() {
  const text = useText()
  // Goes to VrelHtml on every change, so the renderer also receives half-typed tags while someone
  // is writing.
  const [html, setHtml] = useState('')
  const label = text('Eigener HTML-Text', 'HTML text of your own')
  return (
    <>
      <TextInput
        testID="components.html.source"
        accessibilityLabel={label}
        placeholder={label}
        value={html}
        onChangeText={setHtml}
      />
      <VrelHtml html={html} styleName="" testID="components.html.own" />
    </>
  )
}
