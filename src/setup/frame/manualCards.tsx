import { router } from 'expo-router';
import mainPicture from '@assets/setup/frame-1-main.jpg';
import morePicture from '@assets/setup/frame-2-more.jpg';
import settingsPicture from '@assets/setup/frame-3-settings.jpg';
import aboutPicture from '@assets/setup/frame-4-about.jpg';
import androidPicture from '@assets/setup/frame-5-android-settings.jpg';
import { fileUrl } from '@/foundation/server/api';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { Step } from './Step';

export function EasyWay() {
  return (
    <Card>
      <P>
        The easy way is on a grown-up’s Android phone: Admin → 📺 Screens & phones →{' '}
        <P bold>🔧 Set up a kitchen frame</P>. Nothing needs to be turned on first: the frames come with
        remote setup open on the Wi-Fi.
      </P>
      <Row>
        <Btn
          label="Set up from this phone"
          kind="primary"
          onPress={() => router.push('/family/frame-setup')}
        />
      </Row>
    </Card>
  );
}

export function InstallByBrowser() {
  const address = fileUrl('/download/orvo.apk').replace(/^https?:\/\//i, '');
  return (
    <Card>
      <H>A. Install Hobri with the frame’s browser</H>
      <Step n={1}>
        Make sure the frame is on your home Wi-Fi (the Wi-Fi icon at the top right of the built-in calendar
        app, or part B below).
      </Step>
      <Step n={2}>Open a web browser on the frame and go to {address}</Step>
      <Step n={3}>When it asks, allow installs from this source, then tap Install.</Step>
      <Step n={4}>
        Open Hobri. When the frame asks which app to use as home, choose Hobri and tap Always.
      </Step>
      <Step n={5}>
        Hobri shows a QR code and a word. Scan the code with a grown-up’s phone, check the word, and tap
        Approve (pick “kitchen screen”).
      </Step>
      <P muted>
        Done this way, Hobri can’t update itself or close remote setup. To get that, run “Set up a kitchen
        frame” from a phone afterwards: it keeps Hobri and adds the rest.
      </P>
    </Card>
  );
}

export function AndroidSettings() {
  return (
    <Card>
      <H>B. Getting to the frame’s Android settings</H>
      <P muted>
        Only needed for Wi-Fi, the home app, or part C. The frame’s built-in calendar app hides them:
      </P>
      <Step n={1} picture={mainPicture}>
        In the built-in calendar app, tap the grid icon at the bottom left.
      </Step>
      <Step n={2} picture={morePicture}>
        Tap More, then Settings.
      </Step>
      <Step n={3} picture={settingsPicture}>
        Tap About (bottom left).
      </Step>
      <Step n={4} picture={aboutPicture}>
        Tap Model quickly, over and over, until a new screen pops up. Keep tapping fast: it takes many taps.
      </Step>
      <Step n={5} picture={androidPicture}>
        This is the frame’s real Android Settings. Wi-Fi is under Network & internet; the home app is under
        Apps & notifications → Default apps → Home app. Exit (top left) goes back.
      </Step>
    </Card>
  );
}

export function FrameNotFound() {
  return (
    <Card>
      <H>C. If the phone can’t find the frame</H>
      <P muted>
        The frames have remote setup on from the factory: no developer options or “Allow” needed (checked on a
        frame after a factory reset).
      </P>
      <Step n={1}>
        Check the frame is on and on the same Wi-Fi as the phone (part B shows where Wi-Fi is).
      </Step>
      <Step n={2}>Turn the frame off and on again, wait a minute, then tap Look again on the phone.</Step>
      <Step n={3}>Still not found: install Hobri with the frame’s browser instead (part A).</Step>
    </Card>
  );
}

export function GoodToKnow() {
  return (
    <Card>
      <H>Good to know</H>
      <P>
        The built-in calendar app stays on the frame. Open it from Hobri’s hidden corner menu: hold the
        top-left corner for 3 seconds, type the Hobri PIN, tap “Open the built-in calendar app”.
      </P>
      <P>
        There is no extra password for remote setup. Any grown-up signed in on their own phone can open it
        from Admin → 📺 Screens & phones → 🖥️ Devices, and the frame’s hidden corner menu can open it with the
        Hobri PIN.
      </P>
      <P>
        Forgot the Hobri PIN? Another grown-up can still open remote setup from their phone. If nobody can
        sign in at all, a factory reset of the frame opens it again (and wipes the frame).
      </P>
    </Card>
  );
}
