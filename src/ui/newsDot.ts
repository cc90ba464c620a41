/** On a button with an icon, when something is new in what it opens. The button's name says so, too. */
export const newsDot =
  'before:absolute before:top-1/2 before:left-1/2 before:size-1.5 before:translate-x-1.25 before:-translate-y-2.75 before:rounded-full before:bg-foreground'
