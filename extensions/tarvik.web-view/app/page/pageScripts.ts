const HIDING_MS = 10_000

function statementsOf(blocklist: string): string[] | undefined {
  try {
    const list = JSON.parse(blocklist)
    return Array.isArray(list) ? list : undefined
  } catch {
    return undefined
  }
}

/** Hides for ten seconds what the expressions find: pages add such elements late. */
const hideElements = (expressions: string[]) => `(function () {
  var find = [${expressions.map(expression => `function () { return (${expression}\n) }`).join(', ')}]
  var timer = setInterval(function () {
    find.forEach(function (next) {
      try { var element = next() } catch (error) {}
      if (element && element.style) { element.style.display = 'none'; element.style.visibility = 'hidden' }
    })
  }, 10)
  setTimeout(function () { clearInterval(timer) }, ${HIDING_MS})
})(); true`

const runOnceAfterLoad = (statements: string[]) => `(function () {
  function run() {
    window.removeEventListener('load', run)
    setTimeout(function () { ${statements.map(statement => `${statement};`).join(' ')} }, 0)
  }
  if (document.readyState === 'complete') run(); else window.addEventListener('load', run)
})(); true`

/** The client's list of what a page must not show: statements as JSON, or expressions for elements, set apart by ";". */
export function blocklistScript(blocklist: unknown): string | undefined {
  if (!blocklist || typeof blocklist !== 'string') return undefined
  const statements = statementsOf(blocklist)
  return statements ? runOnceAfterLoad(statements) : hideElements(blocklist.split(';').filter(part => part.trim()))
}

/** What the customer has agreed to elsewhere in the app, ahead of the page's own scripts. */
export function consentScript(session: string | undefined, script: unknown): string | undefined {
  const own = typeof script === 'string' ? script : undefined
  if (!session) return own
  try {
    return `window.UC_UI_USER_SESSION_DATA = ${JSON.stringify(JSON.parse(session))};${own ?? ''}`
  } catch {
    return own
  }
}
