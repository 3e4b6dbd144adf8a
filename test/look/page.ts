/** What pieces.ts shows, as code of the page. */
import * as ui from '../../src/web/ui/index.ts';

/** A tab as a screen would fill it, so that bars and layers have something beneath them. */
export const fill = () => {
  const { html, icon, avatar, el, qs } = ui;
  const people = [
    ['Ines Duarte', 'online', 'typing...'],
    ['Lake weekend', '', 'Tomás: I’ll bring the big tent'],
    ['Rosa Lindqvist', 'online', 'Voice message 0:24'],
    ['Kofi Mensah', 'busy', 'Platform 4, the one by the flower stall'],
    ['Tomás Vega', 'away', 'I found your umbrella, it was'],
    ['Reading circle', '', 'Amara: chapter nine broke me'],
    ['Noor Haddad', 'offline', 'Photo'],
    ['Hugo Brandt', 'offline', 'Missed voice call'],
    ['Lena Fischer', 'offline', 'Sent you a nudge!'],
  ] as const;
  const row = ([name, status, text]: (typeof people)[number]) =>
    html`<div class="slide"><div class="row" role="listitem" tabindex="0">${avatar({ name, status: status || null, kind: status ? null : 'group' })}<div class="row-m"><div class="row-t"><span class="row-n">${name}</span><time class="row-w">09:41</time></div><div class="row-b"><span class="row-p">${text}</span></div></div></div></div>`;
  const screen = qs('#tabChats');
  screen?.append(
    el(
      html`<header class="bar"><button class="hbtn" aria-label="More">${icon('more')}</button><span class="small-t">Conversations</span><button class="hbtn go" aria-label="New conversation">${icon('compose')}</button></header>`,
    ),
    el(html`<h1 class="big-t">${ui.tr('Conversations')}</h1>`),
    el(html`<div class="scroll" role="list">${people.map(row)}</div>`),
  );
  for (const [id, text] of [
    ['People', '2'],
    ['Chats', '2'],
    ['Meteors', ''],
  ]) {
    const badge = qs(`#tabBadge${id}`);
    if (badge) {
      badge.textContent = text ?? '';
      badge.hidden = false;
    }
  }
};

export const PIECES: Record<string, () => void> = {
  frame: () => {},
  actions: () => {
    void ui.actions({
      title: 'Rosa Lindqvist',
      items: [
        { label: 'Pin', icon: 'pinChat' },
        { label: 'Silence', icon: 'mute' },
        { label: 'Archive', icon: 'archive' },
        { label: 'Mark as read', icon: 'check' },
        { label: 'View profile', icon: 'info' },
        { label: 'Delete conversation', icon: 'trash', red: true },
        { label: 'Block', icon: 'block', red: true },
      ],
    });
  },
  status: () => {
    void ui.actions({
      title: 'Your status',
      items: (['online', 'busy', 'away', 'brb', 'invisible'] as const).map((status) => ({
        label: ui.statusText(status),
        dot: status,
        on: status === 'online',
      })),
    });
  },
  sheet: () => {
    ui.sheet({
      title: 'Invite a friend',
      right: ui.html`<button type="button" data-close>OK</button>`,
      body: ui.html`<div class="invite card">${ui.avatar({ name: 'Sam Okoro', size: 96, status: 'online' })}<b>Sam Okoro</b><p>Show this code to a friend</p></div><div class="pair"><button class="btn main">${ui.icon('share')}Send my code</button><button class="btn">${ui.icon('download')}Save picture</button></div>`,
    });
  },
  dialog: () => {
    void ui.confirmAsk(
      'Delete conversation?',
      'The messages disappear from this device and your other devices. Rosa keeps their copy.',
      'Delete',
      { red: true },
    );
  },
  field: () => {
    void ui.dialog({
      title: 'New name',
      text: 'Everyone in the group sees it.',
      input: { placeholder: 'Name', value: 'Lake weekend' },
      buttons: [
        { label: 'Cancel', value: false },
        { label: 'Save', value: true, bold: true },
      ],
    });
  },
  menu: () => {
    const at = ui.qs('.hbtn');
    void ui.actions({
      at,
      pop: true,
      items: [
        { label: 'Select conversations', icon: 'tick2' },
        { label: 'Unread chats', icon: 'chats', on: true },
      ],
    });
  },
  notes: () => {
    ui.banner({ name: 'Kofi Mensah', text: 'Tent is packed. So is the guitar' });
    ui.toast('Conversation archived', { icon: 'archive' });
    ui.toast("Couldn't save the picture.", { kind: 'error', icon: 'alert' });
  },
};
