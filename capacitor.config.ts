import type { CapacitorConfig } from '@capacitor/cli';

// Read by `npm run android`, which names the server and the folder of the Android project.
const { COMPANY_SERVER = '', ANDROID_FOLDER = 'android' } = process.env;
const plainHttp = COMPANY_SERVER.startsWith('http:');

const config: CapacitorConfig = {
  appId: 'com.oskra.app',
  appName: 'Oskra',
  webDir: '.work/phone/browser',
  server: { cleartext: plainHttp },
  android: {
    path: ANDROID_FOLDER,
    allowMixedContent: plainHttp,
    adjustMarginsForEdgeToEdge: 'auto',
  },
  // Requests leave from the phone itself, not from the web view, so the server needs no cross-origin headers.
  plugins: { CapacitorHttp: { enabled: true } },
};

export default config;
