// Imported by a style sheet, they would miss in the built page's list of licences.
import '@fontsource-variable/figtree/index.css'
import '@fontsource-variable/jetbrains-mono/index.css'
