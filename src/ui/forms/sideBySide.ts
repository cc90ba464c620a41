/** Two fields in a row, and below each other where large letters leave no room for both. */
export const sideBySide = 'grid grid-cols-[repeat(auto-fit,minmax(max(8rem,40%),1fr))] gap-3'
