import { type Settings, serversBelow } from './settings.type';

/** "/?target=0" shows the app as WeChat's users have it, "/?target=2" as a page inside another app. */
const buildTarget = Number(new URLSearchParams(globalThis.location?.search).get('target') ?? 1);

/** The settings of the build that the local platform serves: every server is the local platform beside the page. */
export const settings: Settings = {
  environment: {
    production: false,
    prePublish: false,
    // Off, so that the desktop browser goes through the phone's stand-in as the phone shell goes through the phone.
    localServe: false,
    baseServerConfig: { baseServerUrl: '/api/' },
    platform: { buildTarget },
    project: { projectId: 14 },
    version: 1,
  },
  installPhone: async () => {
    if (buildTarget === 1) (await import('@phone-bridge/browser/phone-stand-in')).installPhoneStandIn();
    else (await import('@phone-bridge/web-page')).installWebPage();
  },
  appPublishVersion: '1.0.0',
  serverBaseAddresses: { ...serversBelow('/api'), v: '/' },
  timeLimits: { reply: 30_000, upload: 120_000 },
  signatureKeys: ['cvn', 'h7Rq', 'Xd2m'],
  signatureKeyTable: [
    61, 12, 46, 7, 28, 53, 22, 38, 63, 4, 15, 30, 47, 21, 6, 55, 37, 13, 62, 20, 31, 5, 45, 54, 14, 39, 29, 23,
  ],
  map: {
    key: '',
    scriptUrl: '/api/i/demo/map/map.js',
    pagesUrl: '/api/i/demo/map/',
    hospitalMarkerUrl: '/api/i/demo/map/marker',
  },
  statisticsScriptUrl: '/api/i/demo/statistics.js',
  videoRoomProgram: 'gh_000000000000',
  messagingAppKey: '000000000000000000000000',
  defaultAvatarUrl: 'assets/imgs/default-avatar.png',
  hospitalIndexUrl: '/api/i/demo/hospital-navigation.html',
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
    socketUrl: '/api/u/healthHouse-Web-test1.0/websocket',
    audioUrl: '/api/i/demo/voice.wav',
    pageUrl: '/api/i/demo/clinical-pathway.html',
  },
};
