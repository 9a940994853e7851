/*
 * Draws the page on which a developer sees the texts, mails and pushes that the server would have
 * sent. Each kind becomes a section, each letter a card, all built with the `html` template. The
 * letters come from the outbox in memory, and the database is asked just for the names behind
 * pushes.
 */
import type { Context } from '../../context';
import { html, type Html } from '../../lib/html';
import { page } from './page';

/**
 * The outbox keeps more than this, newest first, so the slice below drops the oldest.
 */
const SHOWN_OF_A_KIND = 20;

/** What would have left the machine. */
export function outboxPage({ db, outbox, settings }: Context) {
  const time = new Intl.DateTimeFormat('en-GB', {
    timeStyle: 'medium',
    timeZone: settings.timeZone,
  });
  const nameOf = (userId: string) => {
    const user = db.users.get(userId);
    // With one name missing, trimming removes the spare blank. With no user or no names, the id is
    // shown.
    return `${user?.firstname ?? ''} ${user?.lastname ?? ''}`.trim() || userId;
  };
  const card = (at: Date, to: string, text: Html, code?: string) =>
    html`<article class="card">
      <div><small>${time.format(at)} · ${to}</small>${text}</div>
      ${code && html`<span class="code">${code}</span>`}
    </article>`;
  // `Letter` ties the list to its `show`, so each kind can use its own fields.
  const section = <Letter>(title: string, letters: Letter[], show: (letter: Letter) => Html) =>
    html`<h2>${title}</h2>
      ${letters.length ? letters.slice(0, SHOWN_OF_A_KIND).map(show) : html`<p class="soft">None yet.</p>`}`;

  // Reloading brings in new letters. A mail's HTML is put in as a plain string, so its source is
  // shown and not rendered.
  return page({
    title: 'Tuvo outbox',
    reloadAfterSeconds: 5,
    content: html`<p class="soft">Nothing leaves this machine: it ends here, newest first.</p>
      ${section('Text messages', outbox.sms, (sms) => card(sms.at, sms.phone, html`${sms.text}`, sms.code))}
      ${section('Mail', outbox.mail, (mail) =>
        card(mail.at, mail.to, html`<b>${mail.subject}</b><small>${mail.html}</small>`),
      )}
      ${section('Pushes', outbox.push, (push) =>
        card(
          push.at,
          nameOf(push.userId),
          html`<b>${push.title}</b> ${push.alert}
            <small
              >${push.kind} · ${push.href}
              ${push.heldBackBy && `· held back by ${push.heldBackBy}`}</small
            >`,
        ),
      )}`,
  });
}
