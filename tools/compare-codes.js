import { SyntaxKind, isCallExpression } from 'typescript';

/**
 * A lint rule: a code of the platform comes as number or as text, whatever its type says, and `===` with a number is never
 * true of a text. It finds such comparisons of whatever the server classes ask for.
 */
export const compareCodes = {
  create(context) {
    const { program, esTreeNodeToTSNodeMap } = context.sourceCode.parserServices;
    const checker = program.getTypeChecker();

    /** Where the record declares what is read here, also by taking the record apart. */
    const fieldOf = (node) => {
      while (node.expression) node = node.expression;
      const [read] = checker.getSymbolAtLocation(esTreeNodeToTSNodeMap.get(node.property ?? node))?.declarations ?? [];
      if (!read?.parent?.elements) return read;
      const name = (read.propertyName ?? read.name).getText();
      return checker.getTypeAtLocation(read.parent).getProperty(name)?.declarations?.[0];
    };
    const isNumber = (node) => !!node && checker.getTypeAtLocation(esTreeNodeToTSNodeMap.get(node)).isNumberLiteral();
    const check = (node, ...others) => {
      if (others.some(isNumber) && sentFields(program).has(fieldOf(node)))
        context.report({ node, message: 'It may come as text: compare it with isCode, or its Number in a switch.' });
    };
    return {
      'BinaryExpression[operator=/^[!=]==$/]': ({ left, right }) => check(left, right),
      SwitchStatement: ({ discriminant, cases }) => check(discriminant, ...cases.map(({ test }) => test)),
    };
  },
};

const known = new WeakMap();

/** Where the fields are declared that any reply may have, but for the envelope's own. */
function sentFields(program) {
  if (known.has(program)) return known.get(program);
  const checker = program.getTypeChecker();
  const fields = new Set();
  const seen = new Set();
  const look = (type) => {
    if (seen.has(type)) return;
    seen.add(type);
    [...(type.types ?? []), ...checker.getTypeArguments(type)].forEach(look);
    for (const property of type.getProperties()) {
      const [field] = property.declarations ?? [];
      if (!field || field.getSourceFile().isDeclarationFile || property.name === 'httpCode') continue;
      fields.add(field);
      look(checker.getTypeOfSymbol(property));
    }
  };
  const visit = (node) => {
    if (isCallExpression(node) && node.expression.expression?.kind === SyntaxKind.ThisKeyword)
      look(checker.getTypeAtLocation(node));
    node.forEachChild(visit);
  };
  program
    .getSourceFiles()
    .filter(({ fileName }) => fileName.endsWith('.server.ts'))
    .forEach(visit);
  known.set(program, fields);
  return fields;
}
