import type { Device, Report, ShadowNode } from '../types'

interface Page {
  url: string
  /** Whether the customer has followed a link to this page. */
  canGoBack: boolean
  /** The element that fills the display, if any. */
  fullscreenElement: object | null
  hidden: boolean
  /** The page's only video. */
  video: { muted: boolean; isPlaying: boolean; pause(): void }
  listeners: [type: string, listener: () => void][]
}

interface Parts {
  device: Device
  report: Report
  send(node: ShadowNode, type: string, payload: object): void
}

const isHtml = ({ props }: ShadowNode) => props.newSource?.html !== undefined

/** YouTube refuses to play videos in an app that doesn't tell its id. */
function checkReferrer({ props }: ShadowNode, { manifest, platform }: Device, report: Report) {
  const { uri = '', headers = [] } = props.newSource ?? {}
  if (!uri.startsWith('https://www.youtube-nocookie.com/embed/')) return
  const id = platform === 'ios' ? manifest.ios.bundleIdentifier : manifest.android.package
  const referrer = headers.find((header: { name: string }) => header.name === 'Referer')?.value
  if (referrer !== `https://${id.toLowerCase()}`) report('web page', `YouTube doesn't play for ${referrer}`)
}

/**
 * The pages in the app's web views. They are never really loaded, but send the same events as on a phone, and run the app's scripts
 * for videos.
 */
export class WebPages {
  private readonly pages = new Map<ShadowNode['family'], Page>()

  constructor(private readonly parts: Parts) {}

  private tell(node: ShadowNode, type: string, event: object = {}) {
    const { url = '', canGoBack = false } = this.pages.get(node.family) ?? {}
    this.parts.send(node.family.shown ?? node, type, {
      url,
      title: '',
      loading: false,
      canGoBack,
      canGoForward: false,
      ...event,
    })
  }

  open(node: ShadowNode) {
    checkReferrer(node, this.parts.device, this.parts.report)
    this.load(node, node.props.newSource?.uri ?? 'about:blank')
  }

  /** Loads a page. On iPhones, `whileLoading` runs while the former page is still visible. */
  async load(node: ShadowNode, url: string, whileLoading?: () => Promise<void>) {
    const { device } = this.parts
    const isIos = device.platform === 'ios'
    const hasFailed = device.connection === 'offline' && !isHtml(node)
    if (isIos) {
      this.tell(node, 'topLoadingStart', { url })
      await whileLoading?.()
    }
    const video = {
      muted: false,
      isPlaying: true,
      pause() {
        this.isPlaying = false
      },
    }
    const before = this.pages.get(node.family)
    const canGoBack = before !== undefined && (before.canGoBack || before.url !== url)
    const page = { url, canGoBack, fullscreenElement: null, hidden: false, video, listeners: [] }
    // After a failure, iPhones keep the former page.
    if (!isIos || !hasFailed) this.pages.set(node.family, page)
    if (!isIos && !hasFailed) this.tell(node, 'topLoadingStart', { loading: true })
    if (!hasFailed) this.run(node, node.props.injectedJavaScript)
    // Android sends this event after a failure, too.
    if (!isIos || !hasFailed) this.tell(node, 'topLoadingFinish')
    if (hasFailed) this.tell(node, 'topLoadingError', { url, domain: '', code: -1009, description: 'offline' })
  }

  /** Begins to load another page, but stops before it appears. A page can do that itself, and then seems to be the other one. */
  stopLoading(node: ShadowNode, url: string) {
    const isIos = this.parts.device.platform === 'ios'
    if (isIos) this.tell(node, 'topLoadingStart', { url })
    this.tell(node, 'topLoadingFinish', { url, loading: isIos })
  }

  /** Changes the page, and calls the listeners for this change. */
  change(node: ShadowNode, type: string, changes: Partial<Page>) {
    const page = Object.assign(this.pages.get(node.family)!, changes)
    for (const [name, listener] of page.listeners) if (name === type) listener()
    return page
  }

  private run(node: ShadowNode, script?: string) {
    const page = this.pages.get(node.family)
    if (!script || !page) return
    const document = {
      get fullscreenElement() {
        return page.fullscreenElement
      },
      get hidden() {
        return page.hidden
      },
      addEventListener: (type: string, listener: () => void) => void page.listeners.push([type, listener]),
      querySelectorAll: () => [page.video],
      exitFullscreen: () => void this.change(node, 'fullscreenchange', { fullscreenElement: null }),
    }
    const location = { assign: (url: string) => void this.load(node, url) }
    const channel = { postMessage: (data: string) => this.tell(node, 'topMessage', { data }) }
    new Function('window', 'document', 'location', 'ReactNativeWebView', script)(
      { postMessage() {} },
      document,
      location,
      channel,
    )
  }

  /** Runs a command of the app. */
  command(node: ShadowNode, name: string, [script]: string[]) {
    const { device, report } = this.parts
    if (name === 'injectJavaScript') this.run(node, script)
    if (name !== 'reload') return
    if (device.platform === 'ios' && isHtml(node)) report('web page', 'A page made from HTML text is empty after a reload.')
    void this.load(node, this.pages.get(node.family)?.url ?? node.props.newSource?.uri)
  }
}
