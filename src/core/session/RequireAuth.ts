/** Runs the action for whoever is signed in; everybody else is asked to sign in first, and told what for. */
export type RequireAuth = (action: () => void, title?: string, description?: string) => void
