/*
 * Chooses the texts about a request's offers from its counts alone. A maximum of null means that
 * any number may help.
 */
import type { RequestRecord } from '@protocol';

import { __ } from '@/i18n';

type Offers = Pick<
  RequestRecord,
  'offers' | 'offersCount' | 'agreementsCount' | 'maxAgreements' | 'remainingAgreements'
>;

/** How far a request is on its way to enough helpers. */
export function describeOffers(request: Offers) {
  const { offers, offersCount, agreementsCount: count, maxAgreements: max } = request;
  // Agreements outrank everything else: with one agreed, offers still open go unmentioned.
  if (count > 0) {
    if (max === null) return __('requests.responders.status_labels.agreement_unlimited', { count });
    if (count >= max)
      return __('requests.responders.status_labels.agreement_limit_reached', { count, max });
    // A 0 here falls back to the difference, which is at least 1 because a full request has
    // returned above.
    const remaining = request.remainingAgreements || max - count;
    return __('requests.responders.status_labels.agreement_with_remaining', {
      count,
      max,
      remaining,
    });
  }

  // The count includes offers that are not in the list. With 3 counted and 1 listed, 2 are hidden,
  // and the text speaks of those 2 only.
  const hidden = offersCount - offers.length;
  if (hidden > 0)
    return __('requests.responders.status_labels.private_offers_pending', { count: hidden });
  if (offersCount > 0)
    return __('requests.responders.status_labels.offers_pending', { count: offersCount });
  return max === null
    ? __('requests.responders.status_labels.no_responses_unlimited')
    : __('requests.responders.status_labels.no_responses_limited', { max });
}

/** Stands in place of the offers while the viewer may see none. */
export function invite({ offersCount, maxAgreements: max }: Offers) {
  const text = (key: 'single' | 'multiple' | 'unlimited' | 'private_offers') => ({
    title: __(`requests.responders.empty_state.${key}.title`, { max }),
    body: __(`requests.responders.empty_state.${key}.body`, { max, count: offersCount }),
  });
  // Tested first, so that existing offers are mentioned whatever the maximum is.
  if (offersCount > 0) return text('private_offers');
  if (max === null) return text('unlimited');
  return text(max === 1 ? 'single' : 'multiple');
}
