/** What the user chose in a notice about a community. A notice may also close without a choice. */
export enum NoticeChoice {
  Close = 0,
  ShowDetail = 10,
}
