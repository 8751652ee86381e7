/** The sections of a script's source map, when the script begins at another line. Expo makes a section for each module. */
exports.sectionsFrom = (line, { sections }) =>
  sections.map(({ offset, map }) => ({ offset: { ...offset, line: line + offset.line }, map }));
