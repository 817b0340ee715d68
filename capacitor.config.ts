import type { CapacitorConfig } from '@capacitor/cli';

// Read by `npm run android`, which names the server and the folder of the Android project.
const { COMPANY_SERVER = '', PUSH_ADDRESS = '', ANDROID_FOLDER = 'android' } = process.env;
const plainHttp = [COMPANY_SERVER, PUSH_ADDRESS].some((address) => address.startsWith('http:'));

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
  plugins: {
    // Requests leave from the phone itself, not from the web view, so the server needs no cross-origin headers.
    CapacitorHttp: { enabled: true },
    // From Android 15 on the keyboard would lie over the lower half of the app, and over the field being typed in.
    Keyboard: { resizeOnFullScreen: true },
    // Up to Android 14 the title bar would lie under the status bar. "DARK" means light icons, for a dark bar.
    StatusBar: { overlaysWebView: false, style: 'DARK' },
  },
};

export default config;
