import type { TemplateNode } from './template-index-tree.component';

/** The roots of the tree that the server sends as a flat list, every node with its `children`, all in the list's order. */
export function templateTree(nodes: TemplateNode[]): TemplateNode[] {
  const byId = new Map(nodes.map((node) => [String(node.id), node]));
  for (const node of nodes) node.children = [];
  for (const node of nodes) if (node.parentId) byId.get(String(node.parentId))?.children!.push(node);
  return nodes.filter(({ parentId }) => !parentId);
}
