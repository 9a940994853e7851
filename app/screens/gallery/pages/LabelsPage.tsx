/*
 * Shows labels in the theme's variants, then one section per LabelSize with plain, left, right and
 * icon-only forms, and last the deprecated labels.
 */
import { Icons } from '@/Interface/Icons';
import { Label, LabelSize } from '@/Interface/Label';
import { LabelDeprecated } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';
import { namesOf, Section } from '../kit';

export function LabelsPage() {
  // These two theme entries supply the variant and mode names through namesOf, so the samples
  // follow the theme with no list to keep in step here. Each name serves as key, prop and visible
  // text, which lets a sample be traced straight back to its theme entry.
  const { label, labelDeprecated } = useTheme();
  return (
    <>
      <Section title="Colours" row>
        {namesOf(label).map((variant) => (
          <Label key={variant} variant={variant} size="Medium">
            {variant}
          </Label>
        ))}
      </Section>
      {namesOf(LabelSize).map((size) => (
        <Section key={size} title={size} row>
          <Label size={size}>Member</Label>
          <Label size={size} variant="SuccessTint" leftComponent={<Icons.Checkmark />}>
            Going
          </Label>
          <Label size={size} variant="WarningTint" rightComponent={<Icons.Clock />}>
            Queued
          </Label>
          <Label size={size} variant="ActionBlue" icon={<Icons.Star aria-label="Priority" />} />
        </Section>
      ))}
      <Section title="Older labels" row>
        {namesOf(labelDeprecated).map((mode) => (
          <LabelDeprecated key={mode} mode={mode} text={mode} />
        ))}
        <LabelDeprecated small text="small" />
        <LabelDeprecated large mode="dark" text="large" />
      </Section>
    </>
  );
}
