import { HttpContextToken } from '@angular/common/http';
import { settings } from '@core/environment/settings';

/** The interceptor leaves the request alone, since its reply is not one of the platform's envelopes. */
export const UNEXAMINED = new HttpContextToken(() => false);

/** The request makes the server's session another person's, or ends it. Only `Session.change` sends such requests. */
export const CHANGES_SESSION = new HttpContextToken(() => false);

/** The app asks by itself, and the user need not hear that it has failed. The caller does. */
export const QUIET = new HttpContextToken(() => false);

/** How long the server may take for its reply, in milliseconds. */
export const TIME_LIMIT = new HttpContextToken(() => settings.timeLimits.reply);
