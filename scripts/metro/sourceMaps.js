/** The sections of a script's source map, moved down by `line` lines. Expo makes a section for each module. */
exports.sectionsFrom = (line, { sections }) =>
  sections.map(({ offset, map }) => ({ offset: { ...offset, line: line + offset.line }, map }));
