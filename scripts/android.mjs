// npm run android -- https://erp.example.com: creates or refreshes the Android project in android/.
// The settings for pushes come from the environment: docs/pushes.md.
import { copyFileSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundle, define, install, run, serverAddress } from './tools.mjs';

const [given = process.env.COMPANY_SERVER, folder = 'android'] = process.argv.slice(2);
const server = serverAddress(given);
if (!server) {
  console.error(
    "The phone package needs the address of the company's server, without a port or a path:\n  npm run android -- https://erp.example.com",
  );
  process.exit(1);
}

const PUSH_SETTINGS = ['PUSH_ADDRESS', 'PUSH_APPLICATION_ID', 'PUSH_SENDER_NUMBER'];
const { PUSH_ADDRESS, GOOGLE_SERVICES = 'google-services.json' } = process.env;
const lacking = PUSH_ADDRESS ? lackingForPushes() : [];
if (lacking.length) {
  console.error(['A package with pushes (docs/pushes.md) also needs:', ...lacking].join('\n  '));
  process.exit(1);
}

install();
const { Resvg } = await import('@resvg/resvg-js');
const env = { COMPANY_SERVER: server, ANDROID_FOLDER: folder };

console.log(`Building the app for ${server} …`);
const pushes = PUSH_ADDRESS ? PUSH_SETTINGS.map((name) => define(name, process.env[name])) : [];
await must(bundle(server, { output: '.work/phone', settings: pushes }));
await must(run('cap', [existsSync(folder) ? 'sync' : 'add', 'android'], { env }));
if (PUSH_ADDRESS) copyFileSync(GOOGLE_SERVICES, join(folder, 'app/google-services.json'));
setVersion();
askForPermissions();
forbidBackups();
darkenWindow();
drawIcons();
console.log(`The Android project is ready in ${folder}/. Open it in Android Studio to make the package.`);

function lackingForPushes() {
  const lacking = PUSH_SETTINGS.filter((name) => !process.env[name]).map((name) => `the setting ${name}`);
  if (!/^https?:\/\/./.test(PUSH_ADDRESS))
    lacking.push('a PUSH_ADDRESS that begins with https:// or http://');
  if (!existsSync(GOOGLE_SERVICES)) {
    lacking.push(
      `the file ${GOOGLE_SERVICES} of your Firebase project, or the app would crash at every start`,
    );
  }
  return lacking;
}

async function must(step) {
  const { code, output } = await step;
  if (code === 0) return;
  console.error(output);
  process.exit(code);
}

/**
 * Puts a text in the place of another in a file that the device layer has made, unless it stands there already. Where
 * a newer template lacks that place, the package would quietly lack what is put there: so this ends the command.
 */
function replaceIn(file, place, text) {
  const path = join(folder, 'app', file);
  const content = readFileSync(path, 'utf8');
  if (content.includes(text)) return;
  if (content.search(place) < 0) {
    console.error(`${path} has no place for this any more (${place}):\n${text}`);
    process.exit(1);
  }
  writeFileSync(
    path,
    content.replace(place, () => text),
  );
}

function setVersion() {
  const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
  const [major, minor, patch] = version.split('.').map(Number);
  replaceIn('build.gradle', /versionName ".*"/, `versionName "${version}"`);
  replaceIn('build.gradle', /versionCode \d+/, `versionCode ${major * 10000 + minor * 100 + patch}`);
}

/** What the plugins ask for without declaring it themselves: push notifications, and photos kept in the gallery. */
function askForPermissions() {
  for (const permission of [
    'POST_NOTIFICATIONS"',
    'READ_EXTERNAL_STORAGE" android:maxSdkVersion="32"',
    'WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="29"',
  ]) {
    const line = `    <uses-permission android:name="android.permission.${permission} />\n`;
    replaceIn('src/main/AndroidManifest.xml', /(?=<\/manifest>)/, line);
  }
}

/**
 * The user's record, the digest of the password and the downloads stay on this phone. From Android 12 on,
 * allowBackup no longer keeps them from moving to a new phone: that takes rules.
 */
function forbidBackups() {
  const nothing = ['root', 'file', 'database', 'sharedpref', 'external']
    .map((domain) => `<exclude domain="${domain}" path="." />`)
    .join('');
  writeFileSync(
    join(folder, 'app/src/main/res/xml/no_backup.xml'),
    xml(`<data-extraction-rules>
    <cloud-backup>${nothing}</cloud-backup>
    <device-transfer>${nothing}</device-transfer>
</data-extraction-rules>`),
  );
  replaceIn(
    'src/main/AndroidManifest.xml',
    /android:allowBackup="true"/,
    'android:allowBackup="false"\n        android:dataExtractionRules="@xml/no_backup"',
  );
}

/** From Android 15 on the status bar has no colour of its own: its light icons stand on the app's window. */
function darkenWindow() {
  const dark = '\n        <item name="android:windowBackground">@android:color/black</item>';
  replaceIn('src/main/res/values/styles.xml', /(?<=<style name="AppTheme.NoActionBar" .*>)/, dark);
}

function xml(content) {
  return `<?xml version="1.0" encoding="utf-8"?>\n${content}\n`;
}

/** Puts the app's picture in every place where a new project has the one of the device layer. */
function drawIcons() {
  const picture = 'public/assets/img/app-icon.png';
  if (!existsSync(picture)) return;
  const source = `data:image/png;base64,${readFileSync(picture, 'base64')}`;
  const resources = join(folder, 'app/src/main/res');

  /** Draws the picture in the middle of a square, filling this part of its width. */
  const draw = (size, part) => {
    const place = `x="${(size * (1 - part)) / 2}" y="${(size * (1 - part)) / 2}"`;
    const image = `<image ${place} width="${size * part}" height="${size * part}" href="${source}"/>`;
    return new Resvg(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${image}</svg>`,
    ).render();
  };

  const densities = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 };
  for (const [density, scale] of Object.entries(densities)) {
    const icon = (name, size, part) =>
      writeFileSync(join(resources, `mipmap-${density}`, name), draw(size * scale, part).asPng());
    icon('ic_launcher.png', 48, 1);
    icon('ic_launcher_round.png', 48, 1);
    icon('ic_launcher_foreground.png', 108, 2 / 3); // phones cut their own shape from the middle two thirds
  }

  // Around and behind the picture: the colour at the middle of its upper edge.
  const size = 48;
  const color = draw(size, 1)
    .pixels.subarray((size + size / 2) * 4)
    .subarray(0, 3)
    .toString('hex');
  writeFileSync(
    join(resources, 'values/ic_launcher_background.xml'),
    xml(`<resources><color name="ic_launcher_background">#${color}</color></resources>`),
  );

  for (const name of readdirSync(resources)) rmSync(join(resources, name, 'splash.png'), { force: true });
  const splash = ['@color/ic_launcher_background', '@mipmap/ic_launcher_foreground'];
  writeFileSync(
    join(resources, 'drawable/splash.xml'),
    xml(`<layer-list xmlns:android="http://schemas.android.com/apk/res/android">
    <item android:drawable="${splash[0]}" />
    <item><bitmap android:gravity="center" android:src="${splash[1]}" /></item>
</layer-list>`),
  );
}
