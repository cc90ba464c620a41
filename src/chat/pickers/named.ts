/** The search text counts as it is typed, blanks included. */
export const named =
  (text: string) =>
  ({ name }: { name: string }): boolean =>
    name.toLowerCase().includes(text.toLowerCase())
