/** The URL schemes of campaign links, for all apps of the group. */
export const schemes = ['qxnzove', 'mirelzove', 'ryvzove'];
