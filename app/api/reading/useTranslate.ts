import { getLocales } from 'expo-localization';
import { useEffect, useState } from 'react';

import { appSettings } from '@/core/base/config';
import { latePart, useLatePart } from '@/core/base/latePart';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Snackbar } from '@/core/store';
import { useEqualValue } from '@/hooks';
import { __ } from '@/i18n';

// The detector's tables are large and have no place in the app's start.
const detector = latePart('the language detector', () => import('./detectLanguage'));

function getTargetLanguage() {
  const language = getLocales()[0]?.languageCode?.slice(0, 2) || 'nb';
  return language === 'nb' || language === 'nn' ? 'no' : language;
}

async function translate(text: string, target: string): Promise<string> {
  if (!text) return text;
  const { base, key = '' } = appSettings.translation;

  const response = await fetch(`${base}/language/translate/v2?key=${encodeURIComponent(key)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    // Without the format the service answers in HTML: "it&#39;s", and no line breaks.
    body: JSON.stringify({ q: text, target, format: 'text' }),
  });
  const translation: unknown = (await response.json()).data?.translations?.[0]?.translatedText;
  if (typeof translation !== 'string') throw new Error(`No translation, status ${response.status}`);
  return translation;
}

interface Translation {
  /** The texts that this is about: after an edit it no longer counts. */
  of: string[];
  translated?: string[];
  loading?: boolean;
  error?: string;
}

/** Whether people's texts are in another language than the device's, and their translation. */
export function useTranslate(texts: string[]) {
  const original = useEqualValue(texts);
  const targetLanguage = getTargetLanguage();
  const [translation, setTranslation] = useState<Translation>();

  const { part } = useLatePart(detector);
  const detectedLanguage = part?.detectLanguage(original.join(' '), targetLanguage);

  useEffect(() => {
    // Without a key nothing can be translated, so nothing is offered.
    if (appSettings.translation.key) void detector.fetch();
  }, []);

  function onTranslate() {
    const asked = { of: original, loading: true };
    const settle = (outcome: Omit<Translation, 'of'>) =>
      setTranslation((current) => (current === asked ? { of: original, ...outcome } : current));

    setTranslation(asked);
    return Promise.all(original.map((text) => translate(text, targetLanguage))).then(
      (translated) => settle({ translated }),
      (error) => {
        VerboseLog.warn('Translate', 'Translation failed', error);
        Snackbar.add({ body: __('system.unable_to_translate'), variant: 'Error' });
        settle({ error: 'Translation failed' });
      },
    );
  }

  const current = translation?.of === original ? translation : undefined;
  return {
    original,
    translated: current?.translated,
    result: current?.translated ?? original,
    targetLanguage,
    detectedLanguage,
    canTranslate: detectedLanguage !== undefined && detectedLanguage !== targetLanguage,
    loading: current?.loading ?? false,
    error: current?.error,
    onTranslate,
    onShowOriginal: () => setTranslation(undefined),
  };
}
