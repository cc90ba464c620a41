// Stands before the page's own scripts, which take their time: the frame in `index.html` has this person's ground and measures at once.
try {
  const root = document.documentElement
  const stored = (name) => localStorage.getItem(`quorvane_${name}`)
  const isLight = stored('theme') === 'light' || (stored('theme') === 'system' && matchMedia('(prefers-color-scheme: light)').matches)
  const hasPreset = !['default_dark', null].includes(stored('color_theme')) // all of them are dark
  if (!hasPreset && (isLight || stored('theme') === 'midnight')) {
    root.className = isLight ? 'light theme-light' : 'dark theme-midnight'
    root.dataset.ground = isLight ? 'light' : 'grey'
  }
  const { zoomLevel, uiDensity } = JSON.parse(stored('user_settings'))?.accessibility ?? {}
  if (zoomLevel >= 50 && zoomLevel <= 200) root.style.fontSize = `${zoomLevel}%`
  if (uiDensity) root.dataset.density = uiDensity
} catch {
  // Storage is forbidden here: the page starts dark.
}
