import type { HelpTopic } from '../records';

const STAFF_ONLY = 'Only Hobri staff, on their own sign-in.';

export const families: HelpTopic = {
  id: 'staff',
  staff: true,
  area: 'admin',
  title: 'Hobri staff',
  routes: ['/staff', '/staff/family'],
  what: 'Every family on this server, and how the service is doing. A family’s page shows its size, features, devices and recent errors, but never its own things, such as recipes or photos.',
  how: [
    {
      q: 'How do I find a family?',
      steps: [
        'Open **Admin** → **🛠 Hobri staff**.',
        'Type a name or an app version in **Search**, or “test” for the families on the test channel.',
        'Tap the family.',
      ],
    },
    {
      q: 'How do I switch a feature for one family?',
      steps: [
        'On the family’s page, type why in **Reason (optional, for switches)**.',
        'Tap **On** or **Off** next to the feature.',
        'Tap **Default** to take your switch away again.',
      ],
    },
    {
      q: 'How do I put a family on the test channel?',
      steps: ['Under **🧪 App channel**, tap **🧪 Test**.'],
    },
    {
      q: 'How do I leave a note for other staff?',
      steps: ['Type it under **📝 Staff notes**.', 'Tap **Save notes**.'],
    },
    {
      q: 'How do I check on the server?',
      steps: ['Tap **📊 Overview** for counts, backups and the app versions in use.'],
    },
  ],
  who: [STAFF_ONLY, 'The family sees your feature switches in its **🧩 Home tiles**, but never the notes.'],
  tips: [
    'A reason goes with every switch until you clear it.',
    'Each change is listed with your name under **📜 Staff log**.',
  ],
  see: ['staff-support', 'support-help', 'staff-releases'],
  words: 'households customers panel dashboard override flags health database',
};

export const releases: HelpTopic = {
  id: 'staff-releases',
  staff: true,
  area: 'admin',
  title: 'Releases',
  routes: ['/staff/releases'],
  what: 'Every new version of the app goes to the test channel first, and the families on test get it at once. Everyone else gets it when you release it here. The server is the same for both.',
  how: [
    {
      q: 'How do I release a version?',
      steps: [
        'Open **Admin** → **🚀 Releases**.',
        'Read what is new in test.',
        'Tap **Release to everyone**, then **Yes, release now**.',
      ],
    },
    {
      q: 'How do I take a release back?',
      steps: ['Tap **Roll back**, then **Yes, roll back**.', 'Do the same once more to go forward again.'],
    },
  ],
  who: [STAFF_ONLY],
  tips: [
    'Phones and kitchen screens load a release by themselves.',
    'If something was published while you were looking, the release is refused. Read the new list and try again.',
    'A roll-back leaves the test channel as it is.',
  ],
  see: ['staff'],
  words: 'rollback stable beta publish deploy ship update APK',
};

export const support: HelpTopic = {
  id: 'staff-support',
  staff: true,
  area: 'admin',
  title: 'Families I can help',
  routes: ['/admin/support'],
  what: 'The families that have switched on Request Admin Help. Open one, and you use Hobri as a grown-up of that family for up to 2 hours.',
  how: [
    {
      q: 'How do I help a family?',
      steps: [
        'Open **Admin** → **🤝 Families I can help**.',
        'Tap **Help this family**. Their home screen opens, with a banner at the bottom.',
        'Tap **Done helping** when you have finished.',
      ],
    },
    {
      q: 'How do I help a family that isn’t listed?',
      steps: [
        'Ask them to open **Admin** → **🤝 Request Admin Help** and tap **On**.',
        'Tap **🔄 Refresh**.',
      ],
    },
  ],
  who: [STAFF_ONLY, 'You can’t move the family’s money, or touch their PINs, pairing or invites.'],
  tips: [
    'Every change shows in their activity log under your name, followed by “(helping)”.',
    'The family can end your help at any moment by switching it off.',
  ],
  see: ['support-help', 'audit'],
  words: 'support session remote access fix customer',
};
