/** What the segments of the mall's order list ask for. */
export enum MallOrderFilter {
  All = 0,
  ToBePaid = 1,
  ToBeShipped = 2,
  Shipping = 3,
  Finished = 4,
}
