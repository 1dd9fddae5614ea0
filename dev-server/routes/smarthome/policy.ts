import { entityKey } from '@/features/smarthome/policy/entityKey';
import {
  DEFAULT_DOORBELL,
  MAX_SPEAKERS,
  MAX_TRIGGERS,
  type FamilyChoices,
  type GrownupApproval,
  type HaPolicy,
} from '@/features/smarthome/policy/records';
import { viewerOf } from '@/features/smarthome/policy/rules';
import { needGrownup, needGrownupPin } from '../../core/guards';
import type { Household } from '../../core/household';
import { needOneOf, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DOORBELL } from '../../house/seed';

/** The demo family's choices fit the pretend house. */
export const policyOf = perHousehold((household): Omit<HaPolicy, 'who' | 'smartHome' | 'cameras'> => {
  if (!household.isDemo) return { kidControls: [], kidCameras: [], screenCameras: [] };
  const keys = (...ids: string[]) => ids.map((id) => entityKey(household.id, id));
  return {
    kidControls: keys('light.night_light', 'light.reading_lamp', 'scene.movie_night'),
    kidCameras: [],
    screenCameras: keys('camera.front_door'),
    doorbell: { ...DEFAULT_DOORBELL, triggers: keys(DOORBELL) },
  };
});

function partsInUse({ settings: { features } }: Household) {
  return { smartHome: !!features.smart_home, cameras: !!features.cameras };
}

/** The server must never be told an entity id. */
function needKeys(keys: unknown, max = Infinity): string[] {
  const sound = Array.isArray(keys) && keys.length <= max && keys.every((key) => /^[0-9a-f]{32}$/.test(key));
  return sound ? keys : refuse(400, 'That isn’t a list of smart-home things.');
}

function smartHomePart({ kidControls, announce }: Partial<FamilyChoices>) {
  needOneOf(announce?.mode, ['none', 'google', 'speakers'], 'Pick where to announce.');
  needKeys(announce?.speakers, MAX_SPEAKERS);
  needKeys([announce?.tts].filter(Boolean));
  return { kidControls: needKeys(kidControls), announce };
}

function cameraPart({ kidCameras, screenCameras, doorbell }: Partial<FamilyChoices>) {
  needKeys(doorbell?.triggers, MAX_TRIGGERS);
  needKeys([doorbell?.camera, doorbell?.fallback].filter(Boolean));
  return { kidCameras: needKeys(kidCameras), screenCameras: needKeys(screenCameras), doorbell };
}

export const smartHomeRoutes = [
  get('/v1/smarthome/policy', (call): HaPolicy => {
    return { ...policyOf(call.household), ...partsInUse(call.household), who: viewerOf(call) };
  }),

  post('/v1/smarthome/policy', (call) => {
    const body = call.body<FamilyChoices & GrownupApproval>();
    if (body.grownupId) needGrownupPin(call.household, body.pin, body.grownupId);
    else needGrownup(call);
    const { smartHome, cameras } = partsInUse(call.household);
    Object.assign(policyOf(call.household), smartHome && smartHomePart(body), cameras && cameraPart(body));
  }),

  post('/v1/smarthome/grownup-ok', (call) => {
    const { grownupId = '', pin, why } = call.body<GrownupApproval & { why: string }>();
    needOneOf(why, ['action', 'settings'], 'Say what the PIN is for.');
    needGrownupPin(call.household, pin, grownupId);
  }),
];
