/** Callbacks of these run while the component renders, too. */
const AT_ONCE = /^(map|flatMap|filter|find|findIndex|some|every|reduce|forEach|useMemo)$/;

const isFunction = ({ type }) => /Function/.test(type);
const nameOf = ({ id, parent }) =>
  (id ?? (parent.type === 'VariableDeclarator' ? parent.id : undefined))?.name;
const calledBy = ({ parent }) =>
  parent.type === 'CallExpression' ? (parent.callee.property ?? parent.callee).name : undefined;

/** Whether a node runs while a component or a hook does, not in one of the functions that these make. */
function runsWhileRendering(node) {
  let around = node.parent;
  while (around && !(isFunction(around) && !AT_ONCE.test(calledBy(around)))) around = around.parent;
  return Boolean(around) && /^([A-Z]|use[A-Z])/.test(nameOf(around) ?? '');
}

/** An ESLint rule that refuses to read the store in a component without a subscription. */
export const stateWhileRendering = {
  create(context) {
    const { getTypeAtLocation } = context.sourceCode.parserServices;
    /**
     * Selectors take the store's state, and read the present one where it is not given. The type is compared as it is
     * written: the checker may have resolved the alias.
     */
    const takesState = ({ parameters: [state] }) => state?.valueDeclaration?.type?.getText() === 'RootState';
    return {
      'CallExpression[arguments.length=0]'(node) {
        if (!runsWhileRendering(node)) return;
        const type = getTypeAtLocation(node.callee);
        if (type.symbol?.name !== 'Slice' && !type.getCallSignatures().some(takesState)) return;
        const selector = context.sourceCode.getText(node.callee);
        context.report({
          node,
          message: `Read it with useAppSelector(${selector}): React Compiler keeps the first answer.`,
        });
      },
    };
  },
};
