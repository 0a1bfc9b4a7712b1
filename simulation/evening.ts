import { createDevice, type Device, type DeviceName, deviceNames, profileNames } from './device';
import { createDice, type Dice } from './dice';
import { createJudge } from './judge';
import { allRequests, manners, type Trouble } from './network';
import { createPlatform } from './platform';
import { beginProgramme, type Part, type TitleName, titleNames } from './programme';
import { beginAt, endTime, pass, until } from './time';
import { chooseWord, readWord } from './words';

/*
 * An evening is a list of steps: `laptop: plays on for 2 min`, or with a request that fails,
 * `laptop: presses Back [report: 503]`. "[all report: no answer]" fails all such requests during the step.
 */

/** Seconds until somebody has picked up another device. */
const WAY = 90;

const BEGINNING = Date.UTC(2027, 0, 2, 18);

const stepPattern = /^(\w+): (.*?)(?: \[(.*)\])?$/;

function readTrouble(text: string) {
  const [, all, request, manner = ''] = /^(all )?(.+): (.+)$/.exec(text) ?? [];
  return { request, manner: Number(manner) || manner, isLasting: !!all } as Trouble;
}

function readStep(step: string) {
  const [, who, text = '', troubles] = stepPattern.exec(step) ?? [];
  return { who, text, troubles: troubles?.split(', ').map(readTrouble) ?? [] };
}

type NextStep = (devices: Record<DeviceName, Device>) => string | undefined;

/** Spends an evening and returns what happened, and what a viewer would complain about. */
async function spend(nextStep: NextStep) {
  beginAt(BEGINNING);
  const { roll } = createDice(1);
  const { random } = Math;
  Math.random = roll;
  beginProgramme();
  const platform = createPlatform();
  const judge = createJudge();
  const heard: { isChecking?: boolean; found?: { part: Part; position: number } } = {};
  const onlooker = {
    begins(device: Device, part: Part, position: number) {
      if (heard.isChecking) heard.found ??= { part, position };
      else judge.begins(device, part, position);
    },
    sees(device: Device, part: Part, position: number) {
      if (!heard.isChecking) judge.sees(device, part, position);
    },
  };
  const devices = Object.fromEntries(
    deviceNames.map((name) => [name, createDevice(name, platform, onlooker)]),
  ) as Record<DeviceName, Device>;
  const steps: string[] = [];
  let last: Device | undefined;

  try {
    for (let step = nextStep(devices); step; step = nextStep(devices)) {
      const { who, text, troubles } = readStep(step);
      const word = readWord(text);
      const device = devices[who as DeviceName];
      if (!device && who !== 'meanwhile') throw new Error(`There is no device "${who}"`);
      // Nobody picks up a device while another one plays.
      const isElsewhere = Object.values(devices).some((one) => one !== device && one.isPlaying());
      if (device && (isElsewhere || !word.isPossible(device))) continue;
      steps.push(step);
      if (device && last && device !== last) await pass(WAY);
      last = device ?? last;
      device?.network.expect(troubles);
      await word.act({ device, judge }, word.values);
      await pass(0.3);
      if (judge.complaints.length > 0) break;
    }
    if (judge.complaints.length === 0) await settle();
  } catch (error) {
    judge.complaints.push(`The app failed: ${error instanceof Error ? error.stack : error}`);
  } finally {
    Math.random = random;
    endTime();
  }
  return { steps, complaints: judge.complaints };

  /** All devices are used once more with a good connection, and then "Watch Now" is pressed on each. */
  async function settle() {
    const byUse = Object.values(devices).sort(
      (one, other) => Number(other.isPlaying()) - Number(one.isPlaying()),
    );
    for (const device of byUse) {
      Object.assign(device.network, { delay: 0 });
      device.network.expect([]);
      device.openLid();
      if (!device.isInFront()) device.setState('active');
      device.setOnline(true);
      await pass(3);
      device.player?.onBackPress();
      await pass(20);
    }
    for (const device of Object.values(devices)) {
      const app = await device.open();
      app?.openHome();
      await pass(20);
    }
    heard.isChecking = true;
    for (const profile of profileNames) {
      await devices.phone.changeProfile(profile);
      judge.checkList(devices.phone, await devices.phone.begunTitles());
      for (const title of titleNames.filter((one) => judge.isTouched(profile, one))) {
        for (const device of Object.values(devices)) {
          if (device.name !== 'television' || profile === profileNames[0]) {
            await device.changeProfile(profile);
            await lookAt(device, title);
          }
        }
      }
    }
  }

  /** Opens the page of a title and presses "Watch Now". */
  async function lookAt(device: Device, title: TitleName) {
    await device.openTitle(title);
    await pass(1);
    judge.checkBars(device, title, device.bars());
    heard.found = undefined;
    await device.watch(title);
    await until(() => !!heard.found, 30);
    if (heard.found) judge.checkStart(device, title, heard.found);
    device.kill();
    // Until then, the stream is reserved for this device.
    await pass(WAY);
  }
}

export type Evening = Awaited<ReturnType<typeof spend>>;

/** Lets a told evening happen. */
export function relive(steps: string[]) {
  const left = [...steps];
  return spend(() => left.shift());
}

/** Most faults only show if the reports of positions or the requests for them fail. */
function inventTrouble(chance: Dice['chance'], pick: Dice['pick']) {
  if (chance(0.4)) return `${pick(allRequests)}: ${pick(manners)}`;
  return `${chance(0.3) ? 'all ' : ''}${pick(['report', 'report', 'history'])}: ${pick(manners)}`;
}

/** Dice decide what people do. With a bad connection, requests fail. */
export function invent(seed: number, isBad: boolean) {
  const { chance, pick } = createDice(seed);
  let left = 8 + Math.floor(seed % 20);
  let holder = pick(deviceNames);
  return spend((devices) => {
    left -= 1;
    if (left < 0) return undefined;
    const isFree = !devices[holder].isPlaying() || devices[holder].isAsleep();
    if (isFree && chance(0.4)) holder = pick(deviceNames);
    const { text, isMeanwhile } = chooseWord(devices[holder], pick, isBad);
    const trouble = isBad && chance(0.3) ? ` [${inventTrouble(chance, pick)}]` : '';
    return `${isMeanwhile ? 'meanwhile' : holder}: ${text}${trouble}`;
  });
}
