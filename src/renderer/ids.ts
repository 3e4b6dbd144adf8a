let last = 0;

/** A fresh id for this page. Drawings placed inline name their gradients with it, or they share each other's. */
export function nid(prefix: string): string {
  last += 1;
  return prefix + last;
}
