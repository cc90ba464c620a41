/** Whether an activity that is launched can be shown. Until then nothing offers to launch one. */
export const hasActivityPanes: boolean = false
