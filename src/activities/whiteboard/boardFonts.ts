declare global {
  interface Window {
    EXCALIDRAW_ASSET_PATH?: string
  }
}

// The editor reads this when it is loaded: it would fetch its fonts from elsewhere. The build lays them there.
window.EXCALIDRAW_ASSET_PATH = import.meta.env.DEV ? '/node_modules/@excalidraw/excalidraw/dist/prod/' : '/assets/whiteboard/'

export {}
