declare global {
  interface Window {
    EXCALIDRAW_ASSET_PATH?: string
  }
}

/** The editor reads while it loads where its fonts lie, and would fetch them from elsewhere. The build lays them there. */
export async function loadWhiteboard() {
  window.EXCALIDRAW_ASSET_PATH = import.meta.env.DEV ? '/node_modules/@excalidraw/excalidraw/dist/prod/' : '/assets/whiteboard/'
  return (await import('./WhiteboardActivity')).WhiteboardActivity
}
