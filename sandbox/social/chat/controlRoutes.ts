import { refuse, strictBody, type Fields } from '../../http';
import type { RouteGroup } from '../../sandbox';
import type { User } from '../../users/users';
import type { World } from '../../world';
import { gifOf } from './gifs';
import { isPrivateRoom, privateRoomId } from './rooms';

const maxMessages = 20_000;

function requireUserByNumber(world: World, number: string): User {
  return (
    world.users.withNumber(number) ?? refuse(404, 'Nobody', `Nobody has the number ${number}.`)
  );
}

/** `room` is the id of a room, or the phone number of the user to write to. */
function roomIn(world: World, from: User, fields: Fields) {
  const name = fields.text('room');
  const isNumber = /^\d{10}$/.test(name);
  const chatId = isNumber ? privateRoomId(from, requireUserByNumber(world, name)) : name;
  const room = world.social.chat.openRoom(chatId);
  room.join(...(isPrivateRoom(chatId) ? chatId.split('_').map(Number) : [from.id]));
  return room;
}

/** Lets any user send or react to a message. */
export const chatControl: RouteGroup = (app, sandbox) => {
  app.post('/control/chat', (request) => {
    const { world } = sandbox;
    const known = ['from', 'room', 'type', 'content', 'replyTo', 'reaction', 'count'];
    const fields = strictBody(request, ...known);
    const from = requireUserByNumber(world, fields.text('from'));
    const room = roomIn(world, from, fields);
    const replyTo = fields.optionalText('replyTo') ?? null;

    const reactionId = fields.optionalId('reaction');
    if (reactionId) {
      const message = room.messages.findLast(({ id }) => !replyTo || id === replyTo);
      if (!message) return refuse(404, 'No message', 'There is nothing to react to.');
      const others = message.reactions.filter(({ userId }) => userId !== from.id);
      message.reactions = [...others, { userId: from.id, reactionId }];
      return { id: message.id };
    }

    const type = fields.optionalText('type') ?? 'text';
    const text = fields.optionalText('content') ?? 'Hello!';
    const count = Math.min(fields.optionalId('count') ?? 1, maxMessages);
    const now = world.now();
    let id = '';
    for (let index = 1; index <= count; index++) {
      const content = type === 'gif' ? gifOf(world, text) : count > 1 ? `${text} ${index}` : text;
      const createdAt = new Date(now - (count - index) * 1000).toISOString();
      ({ id } = room.add({ senderId: from.id, type, content, replyTo, createdAt }));
    }
    return { id };
  });
};
