/** Phones never replace the code of a running app. */
export const hasNewVersion = async () => false;

/** The pages that were open before a restart for a new version. */
export const pagesBefore: object | undefined = undefined;

export function restartWith(_pages: object) {}
