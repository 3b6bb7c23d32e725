// This extension only provides actions and middleware. The events are sent by optional extensions, which only some builds include.
export {}
