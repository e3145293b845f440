/*
 * Holds the fixed values of a production build in one object, from which the `ENVIRONMENT` token,
 * the shared web links and the cipher's key schedule read their parts. The build target is 1
 * unless the build defines `BUILD_TARGET`; it is tested with `typeof` because reading an
 * undeclared name directly would throw. The server bases are folders below one host, except `u`,
 * which is spread in last so that its web socket address replaces the folder.
 */
import { type Settings, serversBelow } from './settings.type';

/**
 * Has no slash at its end, because `serversBelow` and the templates below add their own: key `h`
 * gives the host followed by "/h/".
 */
const host = 'https://platform.corvane.example';

/** Given by the configurations `wechat` and `webview` in `angular.json`. The build for the phone shell has none. */
declare const BUILD_TARGET: 0 | 2 | undefined;

/**
 * The settings of the production builds. The locally served build takes `settings.local.ts` in this file's place, and
 * differs from it in nothing else.
 */
export const settings: Settings = {
  environment: {
    production: true,
    prePublish: false,
    localServe: false,
    baseServerConfig: { baseServerUrl: `${host}/` },
    platform: { buildTarget: typeof BUILD_TARGET === 'undefined' ? 1 : BUILD_TARGET },
    project: { projectId: 14 },
    version: 1,
  },
  // The import runs only when this is called, so a failed load rejects the promise. The build
  // target is not looked at here.
  installPhone: async () => (await import('@phone-bridge/web-page')).installWebPage(),
  appPublishVersion: '1.0.0',
  serverBaseAddresses: { ...serversBelow(host), u: 'wss://platform.corvane.example/u/' },
  timeLimits: { reply: 30_000, upload: 120_000 },
  signatureKeys: ['cvn', 'h7Rq', 'Xd2m'],
  signatureKeyTable: [
    61, 12, 46, 7, 28, 53, 22, 38, 63, 4, 15, 30, 47, 21, 6, 55, 37, 13, 62, 20, 31, 5, 45, 54, 14, 39, 29, 23,
  ],
  map: {
    key: '',
    scriptUrl: 'https://map.corvane.example/script?v=1.4.4',
    pagesUrl: 'https://map.corvane.example/',
    hospitalMarkerUrl: 'https://places.corvane.example/marker',
  },
  statisticsScriptUrl: 'https://platform.corvane.example/statistics/stats.js?v2.0.2',
  videoRoomProgram: 'gh_000000000000',
  messagingAppKey: '000000000000000000000000',
  defaultAvatarUrl: 'assets/imgs/default-avatar.png',
  hospitalIndexUrl: 'https://navigation.corvane.example/',
  hospitalCampusCodes: { main: 'VM01', branch: 'VM02' },
  testAccountPhone: '',
  partnerHome: { companyName: 'Corvane', servicePhone: '400-000-0000' },
  mallService: {
    phone: '400-000-0001',
    hospitalName: '江州市中心医院',
    email: 'service@corvane.example',
    invoicePhone: '400-000-0002',
  },
  examInstitution: {
    name: '江州市中心医院体检中心',
    area: '江州市 东湖区',
    kind: '公立医院',
    logoUrl: 'assets/imgs/hospital.svg',
  },
  phoneDoctor: { phone: '13111111111', validUntil: '2029-12-31' },
  demo: {
    socketUrl: 'ws://platform.corvane.example/healthHouse-Web-test1.0/websocket',
    audioUrl: `${host}/i/demo/voice.mp3`,
    pageUrl: `${host}/i/demo/clinical-pathway.html`,
  },
};
