/**
 * What the pages are opened with, by their addresses. Each feature names its own beside its routes:
 *
 *     declare module '@core/navigation/page-params' {
 *       interface PageParams {
 *         'address/address-edit': { id?: Id };
 *       }
 *     }
 *
 * Whoever opens the page is held to it, and the page reads it by `getParams<'address/address-edit'>()`. A page that is not
 * listed takes nothing. An address that only comes to light while the app runs, as one in a notification, is a plain
 * `string`, and goes with any parameters.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the features fill it
export interface PageParams {}

/** What a page answers with that is opened to have something chosen or written, by its address as well. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the features fill it
export interface PageAnswers {}

export type ParamsOf<Address extends string> = string extends Address
  ? Record<string, unknown>
  : Address extends keyof PageParams
    ? PageParams[Address]
    : undefined;

export type AnswerOf<Address extends string> = Address extends keyof PageAnswers ? PageAnswers[Address] : unknown;

/**
 * The arguments that go with an address. Nearly every field of a record may be missing, so what a page needs may be, too:
 * `needs` in its route has the user stay where they are.
 */
export type Given<Address extends string, More extends unknown[] = []> =
  Partial<ParamsOf<Address>> extends ParamsOf<Address>
    ? [params?: Handed<Address>, ...more: More]
    : [params: Handed<Address>, ...more: More];

type Handed<Address extends string> = string extends Address ? object : OrMissing<ParamsOf<Address>>;
type OrMissing<Params> = {
  [Name in keyof Params]: undefined extends Params[Name] ? Params[Name] : Params[Name] | null | undefined;
};
