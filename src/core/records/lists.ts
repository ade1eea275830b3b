/** An entry that can be chosen from a list. */
export interface ListItem {
  id: string | number;
  name: string;
  [field: string]: unknown;
}
