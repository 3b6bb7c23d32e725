let source: unknown

/** Sets the animation that is shown at startup. Called by another extension. */
export const setStartAnimation = (animation: unknown) => {
  source = animation
}

export const getStartAnimation = () => source
