/** Marks the fields of dialogs in which somebody has typed: a new version of the page waits until they are empty or gone. */
document.addEventListener('input', ({ target }) => {
  if (target instanceof HTMLElement && target.closest('[role="dialog"]')) target.dataset.typed = ''
})
