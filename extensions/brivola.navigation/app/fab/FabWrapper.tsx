/** The staff's button over the main navigation. */
export const FabWrapper = () => null
