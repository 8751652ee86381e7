import { readFileSync } from 'node:fs';
import ts from 'typescript';

const lines = readFileSync(new URL('builtIns.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n');
const builtIns = new Map(lines.map((line) => line.split(' ')).map(([object, ...names]) => [object, names]));

/** Phones have these globals, too. The others that React Native and Expo add are recognised by their types. */
const added = ['AbortController', 'FormData', 'TextDecoder', 'process'];

const typedArray = 'Object.getPrototypeOf(Uint8Array)';
const iterator = 'Object.getPrototypeOf(Object.getPrototypeOf([].values()))';

/** Whether Hermes has a member of one of TypeScript's interfaces, such as `ReadonlyArray` or `ArrayConstructor`. */
function hasMember(type, name) {
  const object = `globalThis.${type.replace(/^Readonly|Constructor$/g, '')}`;
  const own = type === 'IteratorObject' ? iterator : object;
  if (!builtIns.has(own)) return true; // no built-in object, but the type of an argument or a result
  const parents = /\d.*Array/.test(type) ? [typedArray, `${typedArray}.prototype`] : [];
  return [own, `${own}.prototype`, ...parents].some((key) => builtIns.get(key)?.includes(name));
}

/** The name of the interface or namespace around a declaration. */
function typeAround({ parent }) {
  while (parent && !parent.name) parent = parent.parent;
  return parent?.name.text;
}

/** An ESLint rule that refuses the built-ins of browsers and Node that phones lack. */
export const missingBuiltIns = {
  create(context) {
    const { sourceCode } = context;
    const { program, getSymbolAtLocation } = sourceCode.parserServices;
    const declarationsOf = (node) => getSymbolAtLocation(node)?.declarations ?? [];
    const isOfLanguage = (declaration) =>
      program.isSourceFileDefaultLibrary(declaration.getSourceFile()) && !ts.isPropertySignature(declaration);
    const isOfPhone = (declaration) =>
      /\/node_modules\/(react-native|expo)\//.test(declaration.getSourceFile().fileName);
    const refuse = (node) => context.report({ node, message: `Phones have no ${node.name}.` });

    return {
      'MemberExpression[computed=false]'({ property }) {
        const types = declarationsOf(property).filter(isOfLanguage).map(typeAround);
        if (types.some((type) => type && !hasMember(type, property.name))) refuse(property);
      },
      'Program:exit'() {
        const { through, variables } = sourceCode.scopeManager.globalScope;
        const builtIn = variables.filter(({ defs }) => !defs.length).flatMap(({ references }) => references);
        for (const { identifier, isValueReference } of [...through, ...builtIn]) {
          const isKnown = [...builtIns.get('globalThis'), ...added].includes(identifier.name);
          if (isValueReference && !isKnown && !declarationsOf(identifier).some(isOfPhone)) refuse(identifier);
        }
      },
    };
  },
};
