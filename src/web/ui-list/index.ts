/** The tabs that list people and conversations, and the sheets that belong to them. */
import { App, later, perFrame } from '../ui/index.ts';
import { startArrivals } from './arrivals.ts';
import { renderCalls, startCallsTab } from './calls.ts';
import { renderChats } from './chats.ts';
import { startConnection } from './connection.ts';
import { renderPeople } from './contacts.ts';
import { newGroupSheet } from './new-group.ts';
import { startRequests } from './requests.ts';
import { newChatSheet, pickContacts } from './start-sheets.ts';
import { statusSheet } from './status.ts';

const MINUTE_MS = 60_000;

export function startLists(): void {
  startRequests();
  startArrivals();
  startConnection();
  startCallsTab();
  Object.assign(App, { statusSheet, newChatSheet, newGroupSheet, pickContacts });
  const code = later(() => import('./codes.ts'));
  Object.assign(App, {
    inviteSheet: code('inviteSheet'),
    scanSheet: code('scanSheet'),
    scanFriend: code('scanFriend'),
  });

  const render = () => {
    renderChats();
    renderPeople();
    renderCalls();
  };
  // Before the tab is seen, not a frame later.
  App.on('tab', render);
  const renderAll = perFrame(render);
  App.renderLists = renderAll;
  for (const event of ['render', 'list-changed', 'signed-in'] as const) App.on(event, renderAll);
  // The open conversation is marked only where it stands beside the list.
  for (const event of ['online', 'offline', 'resize'] as const) addEventListener(event, renderAll);
  // Hours and "Yesterday" move on.
  setInterval(() => {
    if (App.S && document.visibilityState === 'visible') renderAll();
  }, MINUTE_MS);
}
