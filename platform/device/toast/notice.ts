import type { Notice } from './dev'

const id = 'notice'

/** Adds an element to the page itself, outside React. So the notice appears even above open dialogs. */
export const notice: Notice = (text, long) => {
  document.getElementById(id)?.remove()
  const element = document.createElement('div')
  element.id = id
  // Some screen readers don't read new elements with the role "status".
  element.setAttribute('role', 'alert')
  element.textContent = text
  element.style.cssText = `position:fixed;z-index:2147483646;left:50%;bottom:96px;transform:translateX(-50%);pointer-events:none;
    box-sizing:border-box;width:max-content;max-width:min(420px,calc(100vw - 48px));padding:12px 20px;border-radius:24px;text-align:center;
    background:#2b2a24;color:#fff;font:15px/21px system-ui,sans-serif;box-shadow:0 6px 24px rgba(20,20,16,.3)`
  document.body.append(element)
  setTimeout(() => element.remove(), long ? 3500 : 2000)
}
