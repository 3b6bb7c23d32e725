import { copyStatics, memoWithTexts, type ScreenComponent } from '@app/framework'

export type ScreenDecorator = (screen: ScreenComponent) => ScreenComponent

const decorators: ScreenDecorator[] = []
const ranks = new Map<ScreenDecorator, number>()
let globalDecorator: ScreenDecorator | undefined

/** Registers a decorator. The lower its rank, the closer it is to the screen. Decorators without a rank are outermost. */
function registerDecorator(decorator: ScreenDecorator | undefined, rank = Number.POSITIVE_INFINITY) {
  if (!decorator) return
  const at = decorators.findIndex(other => ranks.get(other)! > rank)
  ranks.set(decorator, rank)
  decorators.splice(at < 0 ? decorators.length : at, 0, decorator)
}

function createGlobalDecorator() {
  const fixed = [...decorators]
  globalDecorator = screen => fixed.reduce((inner, decorate) => copyStatics(screen, decorate(inner)), screen)
}

/** Decorates a screen only when it is first opened, so that the app starts faster. */
function decorated(Screen: ScreenComponent, decorate: ScreenDecorator): ScreenComponent {
  let Decorated: ScreenComponent | undefined
  return copyStatics(Screen, (props: object) => {
    Decorated ??= decorate(
      copyStatics(
        Screen,
        memoWithTexts((own: object) => <Screen {...own} />),
      ),
    )
    return <Decorated {...props} />
  })
}

function decorateScreens(screens: Record<string, ScreenComponent>): Record<string, ScreenComponent> {
  const decorate = globalDecorator
  if (!decorate) throw new Error('GlobalDecorator was not created. Please call createGlobalDecorator() first.')
  return Object.fromEntries(Object.entries(screens).map(([id, screen]) => [id, decorated(screen, decorate)]))
}

/**
 * Decorators that wrap every screen of the app. Extensions register them while they load, and the navigation reads the list once.
 */
export const Decorators = {
  registerDecorator,
  getDecorators: () => decorators,
  createGlobalDecorator,
  getGlobalDecorator: () => globalDecorator,
  decorateScreens,
}
