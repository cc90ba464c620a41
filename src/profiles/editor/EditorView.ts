/** The pane counts where the window is too narrow for all of them. */
export type EditorView = { pane: 'edit' | 'preview' | 'widgets'; tab: 'board' | 'activity' }
