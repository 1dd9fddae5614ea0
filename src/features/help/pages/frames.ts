import type { HelpTopic } from '../records';

export const frameSetup: HelpTopic = {
  id: 'frame-setup',
  area: 'family',
  title: 'Kitchen frame setup',
  routes: ['/family/frame-setup'],
  what: 'Turn a photo frame into a kitchen screen from your Android phone. Hobri finds the frame on your Wi-Fi, installs itself and becomes the frame’s home screen. There is nothing to type on the frame.',
  how: [
    {
      q: 'How do I set up a frame?',
      steps: [
        'Switch the frame on, on the same Wi-Fi as your phone.',
        'Open **Admin** → **🔧 Set up a kitchen frame** and tap **🔍 Find frames**.',
        'Pick the frame and tap **Next**.',
        'Give it a name and tap **Set it up**.',
        'If the frame asks for permission, tap Allow on the frame.',
      ],
    },
    {
      q: 'How do I join it to my family afterwards?',
      steps: [
        'Tap **My family’s (pair it now)**.',
        'Tap **📷 Scan the frame’s QR code** and point your phone at the frame.',
        'Check that both show the same word, and approve it.',
      ],
    },
    {
      q: 'How do I set up a frame for another family?',
      steps: [
        'Set it up as above. Signed out, start with **🔧 Set up a frame for someone**.',
        'If you are asked whose it is, tap **Someone else’s family — they’ll scan the QR later**.',
        'Tap **💬 Text them the steps**.',
      ],
    },
    {
      q: 'How do I find a frame that isn’t in the list?',
      steps: [
        'Turn the frame off and on again, wait a minute and tap **Look again**.',
        'If you know its address on your Wi-Fi, put it in **Or type the frame’s address**.',
        'If neither works, tap **Try the manual steps**.',
      ],
    },
  ],
  who: [
    'A grown-up does this in the Hobri app on their own Android phone. An iPhone or a browser can’t.',
    'Setting up a frame for somebody else needs no sign-in.',
  ],
  tips: [
    'Tick **Let Hobri update itself and lock remote setup**, so that nobody else on your Wi-Fi can take the frame over. It only works on a frame with no accounts on it.',
  ],
  see: ['frame-manual', 'iphone-setup', 'remote-setup', 'pairing', 'corner-menu'],
  words: 'set up install wizard tablet wall new gift grandparents wifi ADB device owner',
};

export const iphoneSetup: HelpTopic = {
  id: 'iphone-setup',
  area: 'family',
  title: 'Frame setup with an iPhone',
  routes: ['/help/iphone-setup'],
  what: 'Were you given a frame that shows a square code and a word? An iPhone is all you need to join it to your family. This screen has the steps in large type, ready to text to somebody else.',
  how: [
    {
      q: 'How do I join the frame to my family?',
      steps: [
        'Open the Camera on your iPhone and point it at the square code.',
        'Tap the yellow link that pops up.',
        'Tap **Sign in**, or **Create a family** if you’re new.',
        'Check that the word matches the frame’s, and tap **Approve**.',
      ],
    },
    {
      q: 'How do I put Hobri on my iPhone?',
      steps: [
        'With Hobri open in Safari, tap the **Share** button.',
        'Tap **Add to Home Screen**, then **Add**.',
      ],
    },
    {
      q: 'How do I send the steps to somebody?',
      steps: ['Scroll to the bottom of the steps.', 'Tap **💬 Text the steps**, or **🔗 Share the link**.'],
    },
  ],
  who: ['Anyone can read the steps, without signing in. A grown-up approves the frame.'],
  tips: [
    'An iPhone can join a frame that has Hobri on it already. Putting Hobri on a new frame takes an Android phone, or the steps by hand.',
  ],
  see: ['pairing', 'frame-setup'],
  words: 'Apple iOS iPad QR scan gift relatives grandparents set up',
};

export const frameManual: HelpTopic = {
  id: 'frame-manual',
  area: 'family',
  title: 'Frame setup by hand',
  routes: ['/family/frame-manual'],
  what: 'No Android phone, or it can’t find the frame? These steps, with pictures, put Hobri on a frame through its own browser and show the way to its Android settings.',
  how: [
    {
      q: 'How do I install Hobri by hand?',
      steps: [
        'Open **Admin** → **📖 Set up a frame by hand**.',
        'Follow **A. Install Hobri with the frame’s browser**.',
        'When the frame shows a square code, scan it with a grown-up’s phone and tap **Approve**.',
      ],
    },
    {
      q: 'How do I get a new frame onto my Wi-Fi?',
      steps: [
        'Follow the pictures in **B. Getting to the frame’s Android settings**.',
        'Pick your Wi-Fi there.',
      ],
    },
    {
      q: 'How do I help my phone find the frame?',
      steps: ['Go through **C. If the phone can’t find the frame**.'],
    },
  ],
  who: ['Anyone can follow the steps. A grown-up approves the frame at the end.'],
  tips: [
    'Set up this way, Hobri can’t update itself or close remote setup. Run **🔧 Set up a kitchen frame** from an Android phone later to add both.',
  ],
  see: ['frame-setup', 'remote-setup'],
  words: 'manual manually set up APK download print wifi tablet not found',
};

export const remoteSetup: HelpTopic = {
  id: 'remote-setup',
  area: 'screen',
  title: 'Remote setup',
  routes: [],
  open: '/family/devices',
  what: 'Remote setup is how a phone on your Wi-Fi puts things on a frame. Frames come from the factory with it open to anyone on the Wi-Fi. When Hobri is in charge of a frame it keeps remote setup closed, and a grown-up can open it for 30 minutes.',
  how: [
    {
      q: 'How do I open it from my phone?',
      steps: [
        'Open **Admin** → **🖥️ Devices** and find the frame.',
        'Tap **Open remote setup (30 min)** and say yes.',
        'Tap **Close now** when you are finished, or let it close by itself.',
      ],
    },
    {
      q: 'How do I open it on the frame?',
      steps: [
        'Hold the top-left corner for 3 seconds and type the **Hobri PIN**.',
        'Tap **🔧 Open remote setup for 30 minutes**.',
      ],
    },
    {
      q: 'How do I stop Hobri being in charge of a frame?',
      steps: [
        'In **Devices**, tap **More…** on the frame.',
        'Tap **Remove device owner** and say yes twice.',
      ],
    },
  ],
  who: ['Any grown-up on their own phone can open it, and so can whoever knows the frame’s Hobri PIN.'],
  tips: [
    'No button for it? Then Hobri isn’t in charge of that frame. **🔧 Set up a kitchen frame** changes that.',
    'Without Hobri in charge, the frame stops updating itself and remote setup stays open. Only setting it up again undoes this.',
  ],
  see: ['frame-setup', 'corner-menu', 'app-updates', 'audit'],
  words: 'ADB network debugging device owner security lock wifi delete',
};
