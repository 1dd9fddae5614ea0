import { expect, type Page } from '@playwright/test';
import type { StandIn } from '../../dev-server/standIn';

/** The broadcast that is showing, by "{label}: {text}". */
export const shown = (page: Page, name: string) => page.getByRole('alert', { name: `${name}. Tap to close.` });

/** A kitchen screen takes only the commands that come after its first poll. */
export const untilListening = (server: StandIn) =>
  expect.poll(() => server.requestsTo('GET /v1/devices/commands').some(({ status }) => status === 200)).toBe(true);
