import ts from 'typescript';

/** The paths, such as ["Easing", "out"], that a worklet calls and that start in what it captures. */
export function calledPaths(code: string) {
  const source = ts.createSourceFile('worklet.js', `(${code})`, ts.ScriptTarget.Latest);
  const captured = new Set<string>();
  const paths: string[][] = [];

  function visit(node: ts.Node) {
    if (ts.isVariableDeclaration(node) && ts.isObjectBindingPattern(node.name)) {
      const isClosure = node.initializer?.getText(source).endsWith('.__closure');
      if (isClosure) node.name.elements.forEach(({ name }) => captured.add(name.getText(source)));
    }
    if (ts.isCallExpression(node)) {
      const path = node.expression.getText(source).replaceAll('?.', '.').split('.');
      if (captured.has(path[0]!)) paths.push(path);
    }
    ts.forEachChild(node, visit);
  }
  visit(source);
  return paths;
}
