import { EventEmitter, on } from 'node:events';
import { graphql, GraphQLError } from 'graphql';
import { useServer as serveOperations } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { body, callerOf, refuse, Refusal } from '../../http';
import type { RouteGroup } from '../../sandbox';
import { requireRoomAccess, mutations, queries, type Caller } from './operations';
import { schema } from './schema';

const address = '/chat/graphql';
/** In ms. Publishes messages that no request has caused, such as the coach's. */
const publishInterval = 2000;

/**
 * The chat server: GraphQL operations over HTTP, subscriptions to new messages over a WebSocket.
 */
export const chatRoutes: RouteGroup = (app, sandbox) => {
  const subscribers = new EventEmitter().setMaxListeners(0);
  const publishNewMessages = () => {
    for (const message of sandbox.world.social.chat.takeNewMessages()) {
      subscribers.emit(message.room.chatId, message);
    }
  };
  app.addHook('onResponse', (_request, _reply, done) => {
    publishNewMessages();
    done();
  });

  /** Logs errors of the sandbox, and hides their details from the app. */
  const toPublicError = (error: GraphQLError): GraphQLError => {
    const { originalError, path } = error;
    if (!originalError || originalError instanceof Refusal) return error;
    sandbox.log(originalError.stack ?? originalError.message);
    return new GraphQLError('Please try again later.', { path });
  };

  app.post(address, async (request) => {
    // The real chat server sends no texts for the app, only the status.
    const user = callerOf(request) ?? refuse(401, '', 'Unauthenticated');
    const fields = body(request);
    if (fields.has('extensions')) refuse(400, '', 'Only operations are read here.');
    const variables = fields.raw('variables');
    const { data, errors } = await graphql({
      schema,
      source: fields.text('query'),
      rootValue: { ...queries, ...mutations },
      contextValue: { world: sandbox.world, user } satisfies Caller,
      variableValues: typeof variables === 'object' ? { ...variables } : {},
      operationName: fields.optionalText('operationName'),
    });
    return { data, ...(errors && { errors: errors.map(toPublicError) }) };
  });

  const sockets = new WebSocketServer({ server: app.server, path: address });
  serveOperations<Record<string, unknown>, { userId: number }>(
    {
      schema,
      onConnect({ connectionParams, extra }) {
        const token = connectionParams?.['x-access-token'];
        const user = sandbox.world.sessions.userOf(typeof token === 'string' ? token : '');
        if (user) extra.userId = user.id;
        return user !== null;
      },
      // Read for each operation, since a reset replaces the world.
      context: ({ extra }) => ({
        world: sandbox.world,
        user: sandbox.world.users.get(extra.userId ?? 0),
      }),
      roots: {
        subscription: {
          messageSent({ chatId }: { chatId: string }, caller: Caller) {
            requireRoomAccess(caller, chatId);
            return on(subscribers, chatId);
          },
        },
      },
    },
    sockets,
  );

  let timer: NodeJS.Timeout | undefined;
  app.addHook('onListen', (done) => {
    timer = setInterval(() => {
      if (sockets.clients.size === 0) return;
      sandbox.world.catchUp();
      publishNewMessages();
    }, publishInterval);
    done();
  });
  app.addHook('preClose', (done) => {
    clearInterval(timer);
    for (const socket of sockets.clients) socket.terminate();
    sockets.close();
    done();
  });
};
