import { line } from './framework/lines';

/** The demo page's socket greets whoever connects, and says back what it hears. */
export const demoOperations = [
  line('u', 'healthHouse-Web-test1.0/websocket', {
    opened: ({ send }) => send({ msgContent: 'connected' }),
    heard: ({ send }, message) => send(message),
  }),
];
