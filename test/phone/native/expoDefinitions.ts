/** The members that an Expo module, class or view defines, by kind. */
export interface Definition {
  functions: string[]
  async: string[]
  properties: string[]
  constants: string[]
  props: string[]
  events: string[]
  statics: string[]
}

export type ExpoModules = Record<string, Definition & { classes: Record<string, Definition>; views: Record<string, Definition> }>

type ListOfNames = Exclude<keyof Definition, 'events' | 'statics'>

const lists: Record<string, ListOfNames> = {
  Function: 'functions',
  AsyncFunction: 'async',
  Property: 'properties',
  Constant: 'constants',
  Prop: 'props',
}

const nothing = (): Definition => ({
  functions: [],
  async: [],
  properties: [],
  constants: [],
  props: [],
  events: [],
  statics: [],
})

// Strings and comments are matched first, so that braces inside them are ignored.
const token =
  /"(?:[^"\\\n]|\\.)*"|\/\/[^\n]*|[{}]|\b(Name|AsyncFunction|Function|StaticFunction|StaticAsyncFunction|Property|Constant|Constants|Events|Prop|View|Class|Constructor)\s*(?:<[^>(]*>)?\s*[({]\s*(?:"([\w.]+)"|(\w+(?:\.\w+)*?)(?:::class|\.self|(?=\s*[,)])))?/g

/** Reads modules in the newer form, `@ExpoModule("…") class … { @JS func … }`. In Kotlin, it is `@JS fun`. */
function readMarkedMembers(text: string, modules: ExpoModules) {
  const name = /^@ExpoModule\("(\w+)"\)/m.exec(text)?.[1]
  if (!name) return
  const module = { ...nothing(), classes: {}, views: {} }
  modules[name] = module
  const members =
    /^\s*@JS(?:\((?:"(\w+)")?[^)]*\))?\s+(?:@\w+\s+|nonisolated\s+|public\s+)*(suspend\s+)?(func?|var|let|val)\s+(\w+)([^{]*)/gm
  for (const [, given, suspend, kind, own, signature] of text.matchAll(members)) {
    const isAsync = suspend || /\basync\b/.test(signature)
    const list = !kind.startsWith('fun') ? 'properties' : isAsync ? 'async' : 'functions'
    module[list].push(given ?? own)
  }
}

/**
 * Reads blocks of `Name("…")`, `Function("…")`, `Class(…) { … }` and `View(…) { … }`, which look the same in Kotlin and Swift.
 */
export function readExpoModule(text: string, modules: ExpoModules) {
  let depth = 0
  let module: ExpoModules[string] | undefined
  const open: { depth: number; part: Definition; rename(name: string): void }[] = []
  readMarkedMembers(text, modules)
  const constantOf = (constant: string) => new RegExp(`\\b${constant}\\s*(?::\\s*String)?\\s*=\\s*"([\\w.]+)"`).exec(text)?.[1]

  function openPart(home: Record<string, Definition>, name = '') {
    let key = name.split('.').pop()!
    const part = nothing()
    home[key] = part
    const rename = (next: string) => {
      delete home[key]
      key = next
      home[key] = part
    }
    open.push({ depth, part, rename })
  }
  /** Reads a constant such as `names = arrayOf("a", "b")`, which some modules pass to `Events`. */
  const itemsOf = (list: string) => new RegExp(`\\b${list}\\s*=\\s*(?:\\[|arrayOf\\()([^\\])]*)`).exec(text)?.[1]
  function readEvents(start: number, part: Definition) {
    const given = text.slice(text.indexOf('(', start) + 1, text.indexOf(')', start))
    const names = (itemsOf(given) ?? given).matchAll(/"(\w+)"|\b([A-Z_]{4,})\b/g)
    for (const [, event, constant] of names) part.events.push(event ?? constantOf(constant) ?? constant)
  }

  for (const match of text.matchAll(token)) {
    const [whole, kind, written, typed] = match
    if (whole === '}') {
      depth--
      while (open.length && depth <= open.at(-1)!.depth) open.pop()
    }
    if (kind) {
      const quoted = written ?? (typed && constantOf(typed))
      const name = quoted ?? typed
      const part = open.at(-1)?.part ?? module
      if (kind === 'Name' && quoted && !open.length) {
        module = modules[quoted] ?? { ...nothing(), classes: {}, views: {} }
        modules[quoted] = module
      } else if (kind === 'Name' && quoted) open.at(-1)!.rename(quoted)
      else if (module && part) {
        if (kind === 'View') openPart(module.views, name)
        else if (kind === 'Class') openPart(module.classes, name)
        else if (kind === 'Events') readEvents(match.index, part)
        else if (name && kind.startsWith('Static')) part.statics.push(name)
        else if (name && lists[kind]) part[lists[kind]].push(name)
      }
    }
    if (whole === '{' || (kind && whole.trimEnd().endsWith('{'))) depth++
  }
}
