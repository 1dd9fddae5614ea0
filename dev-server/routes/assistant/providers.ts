import type { AiProvider } from '@/features/admin/assistant/records';

const keyHint = 'This demo never calls the company: any 12 characters will do.';

function modelsOf(family: string): Pick<AiProvider, 'models' | 'defaultModel'> {
  const models = [
    { id: `${family}-small`, label: 'Fast and cheap' },
    { id: `${family}-medium`, label: 'Balanced' },
    { id: `${family}-large`, label: 'Smartest' },
  ];
  return { models, defaultModel: `${family}-medium` };
}

export const FIRST_PROVIDER: AiProvider = {
  id: 'anthropic',
  company: 'Anthropic',
  name: 'Claude',
  keyUrl: 'https://console.anthropic.com/settings/keys',
  keyHint,
  ...modelsOf('claude'),
};

export const PROVIDERS: AiProvider[] = [
  FIRST_PROVIDER,
  {
    id: 'google',
    company: 'Google',
    name: 'Gemini',
    keyUrl: 'https://aistudio.google.com/apikey',
    keyHint,
    ...modelsOf('gemini'),
  },
  {
    id: 'openai',
    company: 'OpenAI',
    name: 'ChatGPT',
    keyUrl: 'https://platform.openai.com/api-keys',
    keyHint,
    ...modelsOf('gpt'),
  },
];
