// Stands before the page's own scripts, which take their time: whoever chose the light theme sees no black window first.
try {
  const theme = localStorage.getItem('quorvane_theme')
  const hasPreset = !['default_dark', null].includes(localStorage.getItem('quorvane_color_theme'))
  const isLight = theme === 'light' || (theme === 'system' && matchMedia('(prefers-color-scheme: light)').matches)
  if (isLight && !hasPreset) {
    const root = document.documentElement
    root.className = 'light theme-light'
    root.dataset.ground = 'light'
    root.style.setProperty('--background', '#ffffff')
  }
} catch {
  // Storage is forbidden here: the page starts dark.
}
