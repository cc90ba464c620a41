/** Texts that read the same in Indonesian and in English. Only the check reads this list; it is not shipped. */
export const same: string[] = ['Menu', 'Reset', 'Artifact', 'Colony: {{name}}']
