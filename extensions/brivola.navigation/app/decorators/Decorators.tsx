import { copyStatics, drawnWhenChanged, type ScreenComponent } from '@app/framework'

export type ScreenDecorator = (screen: ScreenComponent) => ScreenComponent

const decorators: ScreenDecorator[] = []
const ranks = new Map<ScreenDecorator, number>()
let globalDecorator: ScreenDecorator | undefined

/** The lower rank wraps further inside, whatever was imported first. Without a rank a decorator is outermost. */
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

/**
 * Decorated when it is first drawn: one run of the app draws few of its screens. Decorators draw anew whenever a screen
 * comes to the front or leaves it; the screen itself need not.
 */
function decorated(Screen: ScreenComponent, decorate: ScreenDecorator): ScreenComponent {
  let Decorated: ScreenComponent | undefined
  return copyStatics(Screen, (props: object) => {
    Decorated ??= decorate(
      copyStatics(
        Screen,
        drawnWhenChanged((own: object) => <Screen {...own} />),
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

/** What is wrapped around every screen of the app. Extensions register while they load; the navigation reads it once. */
export const Decorators = {
  registerDecorator,
  getDecorators: () => decorators,
  createGlobalDecorator,
  getGlobalDecorator: () => globalDecorator,
  decorateScreens,
}
