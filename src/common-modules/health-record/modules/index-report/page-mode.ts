/** How an index's values are shown: as a line over time, or as a table. */
export enum PageMode {
  Chart = 'Chart',
  DataGrid = 'DataGrid',
}
