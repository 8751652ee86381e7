/** These functions call their callbacks at once. In a component the callbacks therefore run while it renders, too. */
const AT_ONCE = /^(map|flatMap|filter|find|findIndex|some|every|reduce|forEach|useMemo)$/;

const isFunction = ({ type }) => /Function/.test(type);
const nameOf = ({ id, parent }) =>
  (id ?? (parent.type === 'VariableDeclarator' ? parent.id : undefined))?.name;
const calledBy = ({ parent }) =>
  parent.type === 'CallExpression' ? (parent.callee.property ?? parent.callee).name : undefined;

/** Whether a node runs while a component or a hook renders, and not later in a function that they create. */
function runsWhileRendering(node) {
  let around = node.parent;
  while (around && !(isFunction(around) && !AT_ONCE.test(calledBy(around)))) around = around.parent;
  return Boolean(around) && /^([A-Z]|use[A-Z])/.test(nameOf(around) ?? '');
}

/** An ESLint rule: while a component renders, it must not read the store without a subscription. */
export const stateWhileRendering = {
  create(context) {
    const { getTypeAtLocation } = context.sourceCode.parserServices;
    /**
     * Selectors take the state of the store as a parameter, and read the current state when it is missing. The
     * parameter's type is compared by its text, because the type checker may have resolved the alias.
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
