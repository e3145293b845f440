/** An imported drawing arrives as an address that `ion-icon` and `img` can show, and travels with the code that uses it. */
declare module '*.svg' {
  const address: string;
  export default address;
}
