let source: unknown

/** Another extension may bring the animation that the app starts with. */
export const setStartAnimation = (animation: unknown) => {
  source = animation
}

export const getStartAnimation = () => source
