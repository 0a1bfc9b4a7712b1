/*
 * Checks that automatic retries neither resume a paused film nor pause a playing one, using a real
 * control store and stage.
 */
import { createOnDemandControl } from './controlStore';
import { createRecovery } from './recovery';
import { createStage } from './stage';

test.each([
  ['paused', true],
  ['playing', false],
])('after automatic retries, a film is still %s', (_, wasPaused) => {
  jest.useFakeTimers();
  const control$ = createOnDemandControl();
  const stage = createStage(control$);
  const recovery = createRecovery(control$, stage, stage.cover);
  control$.set('isPaused', wasPaused);
  for (let retry = 0; retry < 2; retry += 1) {
    recovery.fail('NETWORK_ERROR');
    // Arrives while the error is still set, so the pause state remembered at the first failure
    // must survive.
    recovery.fail('NETWORK_ERROR');
    jest.advanceTimersByTime(60_000);
    expect(control$.get('isPaused')).toBe(wasPaused);
  }
  recovery.close();
  stage.close();
  jest.useRealTimers();
});
