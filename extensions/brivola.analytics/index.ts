// This extension only provides actions and middleware. Extensions that a build may add send the events.
export {}
