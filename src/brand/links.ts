/** Campaign links of the group's apps. */
export const schemes = ['qxnzove', 'mirelzove', 'ryvzove'];
