const HIDING_MS = 10_000

function statementsOf(blocklist: string): string[] | undefined {
  try {
    const list = JSON.parse(blocklist)
    return Array.isArray(list) ? list : undefined
  } catch {
    return undefined
  }
}

/**
 * Hides the elements that the given JavaScript expressions return. Repeats this for ten seconds, because pages add such elements
 * late.
 */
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

/**
 * Makes a script that hides parts of a page. The client's blocklist contains either JavaScript statements (as a JSON array), or
 * expressions for the elements to hide, separated by ";".
 */
export function blocklistScript(blocklist: unknown): string | undefined {
  if (!blocklist || typeof blocklist !== 'string') return undefined
  const statements = statementsOf(blocklist)
  return statements ? runOnceAfterLoad(statements) : hideElements(blocklist.split(';').filter(part => part.trim()))
}

/** Returns a script that passes the customer's cookie choices to the page's own scripts. */
export function consentScript(session: string | undefined, script: unknown): string | undefined {
  const clientScript = typeof script === 'string' ? script : undefined
  if (!session) return clientScript
  try {
    return `window.UC_UI_USER_SESSION_DATA = ${JSON.stringify(JSON.parse(session))};${clientScript ?? ''}`
  } catch {
    return clientScript
  }
}
