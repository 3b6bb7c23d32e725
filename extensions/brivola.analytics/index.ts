// Events are sent out by extensions that a build may add: nothing of this one runs by itself.
export {}
