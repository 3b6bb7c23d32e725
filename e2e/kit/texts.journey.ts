import { expect, paste, test } from './kitTest'

test.use({ sections: 'VrelHtml' })

test('a long text is cut off until the customer expands it', async ({ components }) => {
  const section = components.getByTestId('components.VrelHtml')
  const rest = section.getByRole('button', { name: 'Mehr anzeigen' })
  const pictures = section.getByRole('button', { name: 'Eiskaffee' })
  await expect(pictures).toHaveCount(1)
  await rest.click()
  await expect(pictures).toHaveCount(2)
  await expect(section.getByRole('button', { name: 'Weniger anzeigen' })).toBeVisible()
  const widthOf = async (index: number) => Math.round((await pictures.nth(index).getByRole('img').boundingBox())?.width ?? 0)
  await expect.poll(() => widthOf(1)).toBe(345)
})

test('tables and boxes in a text are never wider than the screen', async ({ components: page }) => {
  const cell = '<td style="width:300px">Montag bis Freitag</td>'
  const html = `<table style="width:600px"><tr>${cell}${cell}</tr></table><div style="width:700px">${'Kaffee und Kuchen '.repeat(5)}</div>`
  await paste(page.getByTestId('components.html.source'), html)
  const preview = page.getByTestId('components.html.own')
  await expect(preview).toContainText('Kuchen')
  const rightEdges = await preview.locator('*').evaluateAll(all => all.map(one => one.getBoundingClientRect().right))
  expect(Math.max(...rightEdges)).toBeLessThanOrEqual(375)
})

test("buttons in a text don't cover each other or the lines around them", async ({ components: page }) => {
  const look = 'display:inline-block;padding:14px 28px;background-color:#c8102e'
  const button = (name: string) => `<a style="${look}" href="https://dorva.example">${name}</a>`
  const mailButton = `<a href="https://dorva.example"><span style="${look}">Vielleicht</span></a>`
  const html = `<p>Bist du dabei?</p><p>${button('Ja')} ${button('Nein')}</p><p>${mailButton}</p><p>Danke!</p>`
  await paste(page.getByTestId('components.html.source'), html)
  const preview = page.getByTestId('components.html.own')
  const parts = [
    preview.getByText('Bist du'),
    preview.getByRole('link', { name: 'Ja' }),
    preview.getByRole('link', { name: 'Nein' }),
    preview.getByText('Vielleicht'),
    preview.getByText('Danke'),
  ]
  await expect(parts.at(-1)!).toBeVisible()
  const boxes = await Promise.all(parts.map(async part => (await part.boundingBox())!))
  for (const [index, { y, height }] of boxes.slice(0, -1).entries()) expect(y + height).toBeLessThanOrEqual(boxes[index + 1]!.y)
})

const trap = 'document.documentElement.dataset.trapped=1'
const elsewhere = 'https://elsewhere.example'

/** Harmful HTML. If it contains the word "danach", the app must still show that word. */
const hostileTexts = {
  'a script': `<script>${trap}</script><p>danach</p>`,
  'event attributes': `<p onclick="${trap}" onfocus="${trap}" tabindex="0">danach</p><svg onload="${trap}"></svg>`,
  'error handlers of pictures': `<img src="x" onerror="${trap}"><img src="data:text/html,x" onerror="${trap}"><p>danach</p>`,
  'a link that runs a script': `<a href="javascript:${trap}">danach</a>`,
  'a link that runs a disguised script': `<a href=" JaVa&#9;Script:${trap}">danach</a>`,
  'a link that contains a page': `<a href="data:text/html,<script>opener.${trap}</script>">danach</a>`,
  frames: `<iframe src="${elsewhere}"></iframe><object data="${elsewhere}"></object><embed src="${elsewhere}"><p>danach</p>`,
  'a form': `<form action="${elsewhere}"><input name="password" autofocus onfocus="${trap}"><button>senden</button></form><p>danach</p>`,
  'elements for the head of a page': `<base href="${elsewhere}"><meta http-equiv="refresh" content="0;url=${elsewhere}"><p>danach</p>`,
  'style sheets': `<style>* { display: none }</style><link rel="stylesheet" href="${elsewhere}"><p>danach</p>`,
  'a style that covers the page': `<p style="position:fixed;top:0;left:0;width:100vw;height:100vh;z-index:9999">danach</p>`,
  'broken markup': '<table><tr><p <b>danach</i></ul></p <a href="',
  'text that is nested too deeply': `${'<div>'.repeat(20_000)}danach`,
  'a list that starts with infinity': '<ol start="1e309"><li>danach</li></ol>',
  'a megabyte of text': `${`<p>${'Kaffee und Kuchen. '.repeat(60)}</p>`.repeat(1_000)}<p>danach</p>`,
}

test("harmful HTML from a server can't run scripts, send requests or break the screen", async ({ components: page }) => {
  test.slow()
  const requests: string[] = []
  page.on('request', request => {
    if (request.url().startsWith(elsewhere)) requests.push(request.url())
  })
  const source = page.getByTestId('components.html.source')
  const preview = page.getByTestId('components.html.own')
  const isTrapped = () => page.evaluate(() => document.documentElement.dataset.trapped)
  const address = page.url()
  for (const [name, html] of Object.entries(hostileTexts)) {
    await test.step(name, async () => {
      await paste(source, `<p>davor</p>${html}`)
      if (html.includes('danach')) {
        await expect(preview.getByText('danach').last()).toBeAttached()
        await preview.getByText('danach').last().click()
      }
      await paste(source, '<p>harmlos</p>')
      await expect(preview).toHaveText('harmlos')
      expect([await isTrapped(), requests, page.url(), page.context().pages().length]).toEqual([undefined, [], address, 1])
    })
  }
})
