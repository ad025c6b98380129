// Finds the browser that the journeys of e2e/ run in. Uses Node.js alone.
import {execFileSync, spawnSync} from 'node:child_process';
import {existsSync, readFileSync, statSync} from 'node:fs';
import {delimiter, join} from 'node:path';
import {setTimeout as wait} from 'node:timers/promises';
import {pathToFileURL} from 'node:url';

const namesOnPath =
  process.platform === 'win32'
    ? ['chrome.exe', 'chromium.exe', 'msedge.exe']
    : [
        'chromium-headless-shell',
        'chromium',
        'chromium-browser',
        'google-chrome',
        'google-chrome-stable',
        'microsoft-edge',
      ];

function usualPlaces() {
  const {env, platform} = process;
  if (platform === 'darwin')
    return ['Google Chrome', 'Chromium', 'Microsoft Edge'].flatMap(name =>
      ['', env.HOME ?? ''].map(home => `${home}/Applications/${name}.app/Contents/MacOS/${name}`),
    );
  if (platform === 'win32')
    return [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA]
      .filter(Boolean)
      .flatMap(dir =>
        ['Google\\Chrome', 'Chromium', 'Microsoft\\Edge'].map(name =>
          join(dir, name, 'Application', name.endsWith('Edge') ? 'msedge.exe' : 'chrome.exe'),
        ),
      );
  return ['/opt/google/chrome/chrome', '/opt/microsoft/msedge/msedge', '/usr/lib/chromium/chromium'];
}

const isFile = path => existsSync(path) && statSync(path).isFile();

function findInstalled() {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap(dir => namesOnPath.map(name => join(dir, name)));
  return [...onPath, ...usualPlaces()].find(isFile);
}

/** Root on Debian is a container or CI: there packages may be installed without asking. */
const mayInstall = () =>
  process.getuid?.() === 0 &&
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));

const isInstalled = name =>
  spawnSync('dpkg-query', ['-W', '-f', '${db:Status-Status}', name], {encoding: 'utf8'}).stdout === 'installed';

async function install(names, log) {
  log(`Installing ${names.join(', ')} …`);
  const apt = (...args) =>
    execFileSync('apt-get', ['-q', '-y', '-o', 'DPkg::Lock::Timeout=300', '-o', 'Acquire::Retries=3', ...args], {
      stdio: ['ignore', 'ignore', 'pipe'],
      env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
    });
  for (let attempt = 1; ; attempt++) {
    try {
      apt('update');
      apt('install', '--no-install-recommends', ...names);
      return;
    } catch (error) {
      if (attempt === 3) throw new Error(String(error.stderr ?? error).trim(), {cause: error});
      await wait(attempt * 3000);
    }
  }
}

/** The path of a Chrome, Chromium or Edge. Fails with one sentence that says what to do. */
export async function findBrowser(log = console.log) {
  const chosen = process.env.CHROME_PATH;
  if (chosen) {
    if (isFile(chosen)) return chosen;
    throw new Error(`CHROME_PATH names ${chosen}, but there is no such file: correct it or remove the setting.`);
  }
  const found = findInstalled();
  if (mayInstall()) {
    const fonts = ['fonts-noto-cjk', 'fonts-tlwg-loma-otf', 'fonts-noto-color-emoji'];
    const missing = [...(found ? [] : ['chromium-headless-shell']), ...fonts.filter(name => !isInstalled(name))];
    try {
      if (missing.length) await install(missing, log);
    } catch (error) {
      if (!found)
        throw new Error(
          `Chromium could not be installed; try "apt-get install chromium-headless-shell" by hand. ${error.message}`,
          {cause: error},
        );
      log(`Fonts are missing, so Chinese, Japanese, Korean or Thai may look wrong in pictures. ${error.message}`);
    }
  }
  const path = found ?? findInstalled();
  if (path) return path;
  throw new Error('Install Chrome, Chromium or Edge, or name one in the setting CHROME_PATH, to run the journeys.');
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  findBrowser().then(console.log, error => {
    console.error(error.message);
    process.exitCode = 1;
  });
