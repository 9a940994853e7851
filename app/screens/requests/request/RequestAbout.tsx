/*
 * Shows the description of a request with its translation controls, then the date and, while the
 * request is queued, a tip that tells when it gets published. The translation is made by the
 * parent and handed in as text, since the title in the header uses the same result.
 */
import type { RequestRecord } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import type { useTranslate } from '@/api';
import { useFeatures } from '@/core/store';
import { __, __markup, escapeMarkup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { TypographyEmbeds } from '@/Interface/Embeds';
import { Icons } from '@/Interface/Icons';
import { Surface } from '@/Interface/Surface';
import { Translate, TranslatePoweredByGoogle } from '@/Interface/Translate';
import { type TagLook, TypographyMarkup } from '@/Interface/Typography';

import { RequestWhen } from './RequestWhen';

interface RequestAboutProps {
  request: RequestRecord;
  /**
   * Comes from a useTranslate call that lists the description first, which is why result[0] is
   * read here. Without a result the original description is shown.
   */
  text: ReturnType<typeof useTranslate>;
}

/** What is asked for, and when. */
export function RequestAbout({ request, text }: RequestAboutProps) {
  // The flags decide about display alone: with REQUEST_DATE_TIME off, a request that has a start
  // date still shows no date.
  const features = useFeatures();
  return (
    <View style={styles.about}>
      <Surface style={styles.description}>
        <TypographyEmbeds plain>{text.result[0] ?? request.description}</TypographyEmbeds>
        {text.translated && <TranslatePoweredByGoogle />}
        <Translate {...text} translated={!!text.translated} />
      </Surface>
      {!!request.startDate && features.REQUEST_DATE_TIME && (
        <Surface variant="Bordered" style={styles.when}>
          <Icons.Calendar variant="Start" size={24} />
          <RequestWhen request={request} startDate={request.startDate} />
        </Surface>
      )}
      {request.isQueued && features.REQUEST_PUBLISH_DATE && (
        <PublishingTip publishDate={request.publishDate} />
      )}
    </View>
  );
}

/**
 * Stands outside RequestAbout so that the date is parsed just for queued requests.
 */
function PublishingTip({ publishDate }: Pick<RequestRecord, 'publishDate'>) {
  // Formatted once as a day (LL) and once as a time (LT), both following the dayjs locale. They
  // are escaped because they are placed into markup.
  const date = dayjs(publishDate);
  return (
    <TipBubble
      variant="Expressed"
      icon="Info"
      header={__('requests.details.waiting_for_publish.header')}
    >
      <TypographyMarkup tags={tipLook}>
        {__markup('requests.details.waiting_for_publish.body', {
          date: escapeMarkup(date.format('LL')),
          time: escapeMarkup(date.format('LT')),
        })}
      </TypographyMarkup>
    </TipBubble>
  );
}

const tipLook: Record<string, TagLook> = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold', color: 'AlmostBlack' },
};

const styles = StyleSheet.create({
  about: { gap: 12, paddingHorizontal: 16 },
  description: { gap: 8, padding: 16 },
  when: { flexDirection: 'row', gap: 10, padding: 16 },
});
