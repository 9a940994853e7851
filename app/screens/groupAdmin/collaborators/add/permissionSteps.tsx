/*
 * Asks, in three wizard steps, what the people of the chosen unit may do in the group. Each step
 * reads its permissions from value and reports a change as an object with just the field
 * concerned. All three share one scrolling frame, which passes Next straight on because no answer
 * here can be missing.
 */
import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { MainViewScroll } from '@/Interface/MainView';
import { WIZARD_FOOTER_HEIGHT, WizardStep } from '@/Interface/Wizard';

import { Creators, MayCreate, MaySolve } from '../permissions';
import type { StepProps } from './steps';

interface FormStepProps extends Pick<StepProps, 'steps' | 'onNext'> {
  children: ReactNode;
}

/**
 * The steps take value and onChange out and spread the rest of their props into this frame. It
 * needs no check before onNext, since a permission left unset is shown as false and is a valid
 * answer.
 */
const FormStep = ({ steps, onNext, children }: FormStepProps) => (
  <WizardStep steps={steps} actionVariant="Next" onActionPress={onNext}>
    {(scrolling) => (
      <MainViewScroll
        {...scrolling}
        contentContainerStyle={{ paddingBottom: WIZARD_FOOTER_HEIGHT }}
      >
        {children}
      </MainViewScroll>
    )}
  </WizardStep>
);

/** May the unit's people ask for help in the group, and offer it? */
export const TaskSharingStep = ({ value, onChange, ...step }: StepProps) => (
  <FormStep {...step}>
    <MayCreate
      required
      label={__('groups.collaborator_details.task_sharing_and_requests.title')}
      value={!!value.canRequest}
      onChange={() => onChange({ canRequest: !value.canRequest })}
    />
    <MaySolve
      description={__('groups.add_collaborator.tasks_sharing_and_requests.note')}
      value={!!value.canContribute}
      onChange={() => onChange({ canContribute: !value.canContribute })}
    />
  </FormStep>
);

/**
 * An unset value shows as admins only. Going on without a touch leaves canCreateEvents undefined,
 * not false. Creators reports the new boolean itself, so nothing is negated here, unlike the
 * toggles for task sharing.
 */
export const EventsStep = ({ value, onChange, ...step }: StepProps) => (
  <FormStep {...step}>
    <Creators
      required
      kind="events"
      note={__('groups.add_collaborator.events.note')}
      value={!!value.canCreateEvents}
      onChange={(canCreateEvents) => onChange({ canCreateEvents })}
    />
  </FormStep>
);

/**
 * The texts go by the kind "posts", while the answer is stored as canCreateNotices.
 */
export const NoticesStep = ({ value, onChange, ...step }: StepProps) => (
  <FormStep {...step}>
    <Creators
      required
      kind="posts"
      note={__('groups.add_collaborator.posts.note')}
      value={!!value.canCreateNotices}
      onChange={(canCreateNotices) => onChange({ canCreateNotices })}
    />
  </FormStep>
);
