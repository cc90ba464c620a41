/** Runs the action for a signed-in person; else it asks for a sign-in, saying what for. */
export type RequireAuth = (action: () => void, title?: string, description?: string) => void
