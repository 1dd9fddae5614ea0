import { beforeAll, expect, jest, test } from '@jest/globals';
import { startActivityAsync } from 'expo-intent-launcher';
import { fireEvent, screen } from 'expo-router/testing-library';
import { files } from '../devices/android/files';
import { open, press, settle, startApp } from './app';

jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));

beforeAll(() => startApp('kitchen'));

/** The paper lies 100 below the top of the window. */
function touchAt(x: number, y: number) {
  const touch = { identifier: 0, locationX: x, locationY: y, pageX: x, pageY: y + 100 };
  return { nativeEvent: { ...touch, touches: [touch] } };
}

test('a stroke goes into the PDF that another app is asked to show', async () => {
  await open('/draw?id=rainbow');
  const paper = screen.getByLabelText('Drawing paper');
  fireEvent(paper, 'layout', { nativeEvent: { layout: { width: 600, height: 375 } } });
  fireEvent(paper, 'responderGrant', touchAt(10, 20));
  fireEvent(paper, 'responderMove', touchAt(200, 30));
  await settle();
  fireEvent(paper, 'responderRelease', touchAt(200, 30));
  expect(screen.queryByText('⬇ Picture')).toBeNull();

  await press('⬇ PDF');
  const written = files.get('file:///cache/Rainbow.pdf')?.bytes.toString('latin1');
  expect(written).toMatch(/^%PDF-1.4\n.*\n20 40 m\n400 60 l\n/s);
  expect(startActivityAsync).toHaveBeenCalledWith('android.intent.action.VIEW', {
    data: 'content://app/cache/Rainbow.pdf',
    type: 'application/pdf',
    flags: 1,
  });
  expect(screen.getByText('PDF ready 📄')).toBeTruthy();
});

test('a device without a PDF viewer says so', async () => {
  await open('/draw/color?page=cat');
  jest.mocked(startActivityAsync).mockRejectedValue(new Error('No Activity found to handle Intent'));
  await press('⬇ PDF');
  expect(screen.getByText('No app on this device can open a PDF.')).toBeTruthy();
});
