import { list, needed, or, record, text, type Reader } from '../read';

export interface CategoryNode {
  id: string;
  name: string;
  deeplink: string;
  child: CategoryNode[];
}

const categoryNode: Reader<CategoryNode> = (input) =>
  record({
    id: or(text, ''),
    name: needed(text),
    deeplink: or(text, ''),
    child: or(list(categoryNode), []),
  })(input);

/** The menu of the shop. The departments are the children of its first entry. */
export const categoryTree = list(categoryNode);

/**
 * The categories of the department that a content page is about. Categories whose name begins with `invitation` ("visit")
 * only exist for the web shop.
 */
export function categoriesOf(tree: CategoryNode[], pageName: string, invitation: string) {
  const name = pageName.toLowerCase();
  const departments = (name && tree[0]?.child) || [];
  const department =
    departments.find((node) => node.name.toLowerCase() === name) ??
    departments.find((node) => node.name.toLowerCase().startsWith(name));
  return department?.child.filter((node) => !node.name.startsWith(invitation)) ?? [];
}
