/** The server's names for its orders; the newest goods come first where it is given none. */
export type SortKey = 'sales' | 'price' | '';

export const sortMethods: { key: SortKey; label: string }[] = [
  { key: 'sales', label: '销量优先' },
  { key: 'price', label: '价格优先' },
  { key: '', label: '新品优先' },
];
