/*
 * Offers two settings of a request form as rows that open a drawer: the number of helpers and the
 * way they agree. Neither row keeps a value of its own. The current one comes in as a prop, and a
 * choice in the drawer goes out through onChange, so the form stays the only owner.
 */
import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerChoice, Drawer } from '@/Interface/Overlays';
import { WheelDrawer } from '@/Interface/WheelPicker';

/**
 * The highest number on the wheel. Whoever needs more has to choose no limit.
 */
const MOST_HELPERS = 20;

/**
 * Null stands for no limit throughout, in the value, on the wheel and in the text, so it must be
 * told apart from a number before it is counted.
 */
const describeLimit = (limit: number | null) =>
  limit === null
    ? __('requests.wizard.settings.agreements_no_limit')
    : __('requests.wizard.settings.agreements_max', { count: limit });

interface MaxAgreementsProps {
  value: number | null;
  onChange: (limit: number | null) => void;
}

/** How many people are needed. */
export function RequestFormMaxAgreements({ value, onChange }: MaxAgreementsProps) {
  const title = __('requests.create_wizard.agree_with_multiple.title');
  // No limit comes first, then 1 to 20, which makes 21 entries. The index starts at zero, hence
  // the added one.
  const limits = [null, ...Array.from({ length: MOST_HELPERS }, (_, index) => index + 1)];
  return (
    <FormItemChoice
      label={title}
      leftComponent={value === 1 ? <Icons.User /> : <Icons.Group />}
      title={describeLimit(value)}
      drawer={
        <WheelDrawer
          title={title}
          data={limits.map((limit) => ({ value: limit, label: describeLimit(limit) }))}
          value={value}
          onChoose={onChange}
        />
      }
    />
  );
}

interface DirectAgreementsProps {
  /**
   * True lets helpers agree by themselves; false leaves the decision to the author.
   */
  value: boolean;
  onChange: (allow: boolean) => void;
}

/** Whether helpers agree by themselves, or the author decides. */
export function RequestFormDirectAgreements({ value, onChange }: DirectAgreementsProps) {
  return (
    <FormItemChoice
      label={__('system.settings')}
      leftComponent={value ? <Icons.Wave /> : <Icons.RequestAgreement />}
      title={__(`requests.wizard.direct_agreements.${value ? 'enabled' : 'disabled'}_title`)}
      subtitle={__(`requests.wizard.direct_agreements.${value ? 'enabled' : 'disabled'}`)}
      drawer={<DirectAgreementsDrawer {...{ value, onChange }} />}
    />
  );
}

function DirectAgreementsDrawer({ value, onChange }: DirectAgreementsProps) {
  // Returns a handler for one answer, so both options share the same steps. A press is final: it
  // closes the drawer and reports the answer, with no separate confirmation, even if that option
  // was already selected.
  const choose = (allow: boolean) => () => {
    Drawer.close();
    onChange(allow);
  };
  return (
    <ActionDrawer
      title={__('requests.wizard.direct_agreements.title')}
      titleVariant="Small"
      subtitle={__('requests.wizard.direct_agreements.subtitle')}
    >
      <ActionDrawerChoice
        role="radio"
        selected={value}
        leftComponent={<Icons.Wave />}
        onPress={choose(true)}
      >
        {__('requests.wizard.direct_agreements.enabled')}
      </ActionDrawerChoice>
      <ActionDrawerChoice
        role="radio"
        selected={!value}
        leftComponent={<Icons.RequestAgreement />}
        onPress={choose(false)}
      >
        {__('requests.wizard.direct_agreements.disabled')}
      </ActionDrawerChoice>
    </ActionDrawer>
  );
}
