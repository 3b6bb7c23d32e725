import type { Page } from './app'

/** The steps of each login: elements to press, or fields with their text. */
export const logins = {
  classic: [
    ['auth.loginButton'],
    ['auth.input.email', 'mila@dorva.example'],
    ['auth.input.password', 'sternenkaffee'],
    ['auth.input.login'],
  ],
  configured: [
    ['login_screen_0.button.main'],
    ['login_screen_1.input.identifier', 'mila@dorva.example'],
    ['login_screen_1.button.identifier_check'],
    ['login_screen_2.input.password', 'sternenkaffee'],
    ['login_screen_2.button.submit'],
  ],
}

/** Signs in on the login that is open. */
export async function followLogin(page: Page, steps: string[][]) {
  for (const [testId, text] of steps) {
    const part = page.getByTestId(testId!).filter({ visible: true })
    if (text) await part.fill(text)
    else await part.click()
  }
}
