import {randomUUID} from 'node:crypto';

import type {Socket} from 'socket.io';

import {fields, integer, oneOf, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

type ChatMessage = {
  id: string;
  requestId?: string;
  subType: 'text' | 'image' | 'voice' | 'video';
  body: string;
  createdAt: string;
  messageFromCustomer: boolean;
};
type Channel = {id: string; messages: ChatMessage[]; unread: number; sockets: Set<Socket>};

const pageLength = 20;

/** The family's talk with customer service: history over HTTP, new messages over the socket. */
export default function chat(service: Service, world: World) {
  const channels = world.of('chat', () => new Map<number, Channel>());
  const channelOf = (token: string) => {
    const {child} = world.sessionOf(token);
    let channel = channels.get(child.id);
    if (!channel) {
      channel = {id: `channel-${child.id}`, messages: [], unread: 0, sockets: new Set()};
      channels.set(child.id, channel);
      addMessage(channel, {
        subType: 'text',
        body: '您好，我是澜朵的客服老师。Hello! How can I help you?',
        messageFromCustomer: false,
      });
    }
    return channel;
  };
  const addMessage = (channel: Channel, message: Omit<ChatMessage, 'id' | 'createdAt'>) => {
    const sent = {...message, id: randomUUID(), createdAt: new Date().toISOString()};
    channel.messages.unshift(sent);
    if (!message.messageFromCustomer) channel.unread++;
    for (const socket of channel.sockets) socket.emit('message', sent);
  };

  const page = fields({
    channelId: text(),
    skip: integer({minimum: 0}),
    withRecalled: oneOf(0),
    social: text(),
    token: text(),
  });
  service.post('/channels/history', {body: page}, ({body}) => {
    const {messages} = channelOf(body.token);
    return {total: messages.length, list: messages.slice(body.skip, body.skip + pageLength)};
  });
  service.post('/channels/unreadCount', {body: fields({token: text()})}, ({body}) => ({
    unread: channelOf(body.token).unread,
  }));
  service.post('/channels/read', {body: fields({token: text(), channel: text()})}, ({body}) => {
    channelOf(body.token).unread = 0;
  });

  service.sockets.on('connection', socket => {
    // A token that has ended gets no answer, as a message that is none.
    const withChannel = (payload: {token?: unknown} | undefined, act: (channel: Channel) => void) => {
      try {
        act(channelOf(String(payload?.token)));
      } catch {
        socket.emit('error_message', {code: 'invalid.token'});
      }
    };
    socket.on('login', payload =>
      withChannel(payload, channel => {
        channel.sockets.add(socket);
        socket.on('disconnect', () => channel.sockets.delete(socket));
        socket.emit('logged_in', {channels: [channel.id]});
      }),
    );
    socket.on('message', payload =>
      withChannel(payload, channel => {
        const {subType, body, requestId} = payload;
        if (!['text', 'image', 'voice', 'video'].includes(subType) || typeof body !== 'string' || !body) return;
        addMessage(channel, {subType, body, requestId: String(requestId), messageFromCustomer: true});
      }),
    );
  });
}
