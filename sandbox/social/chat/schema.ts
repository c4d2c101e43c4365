import { buildSchema } from 'graphql';

export const schema = buildSchema(/* GraphQL */ `
  type ChatUser {
    id: String!
    userId: Int!
    teamName: String!
    xp: Int!
    profilePicture: String!
    lastActive: String!
    isAdmin: Boolean!
    chatIdList: [String!]!
    getPrivateRooms(offset: Int): [Room!]!
    getAllRooms: [Room!]!
  }

  type Participant {
    userId: Int!
    unread: Int!
  }

  type Room {
    id: String!
    chatId: String!
    participants: [Participant!]!
    getUserDetails(userId: Int): [ChatUser!]!
    getAllrecentMessages: LastMessage
  }

  type LastMessage {
    id: String!
    chatId: String!
    senderId: Int!
    content: String!
    type: String!
    createdAt: String!
    userDetails: [ChatUser!]!
  }

  type Reaction {
    userId: Int!
    reactionId: Int!
  }

  type ReactionDetail {
    reactionId: Int!
    userDetails: [ChatUser!]!
  }

  type ReplyMessage {
    senderId: Int!
    type: String!
    content: String!
    teamName: String!
  }

  type Message {
    id: String!
    chatId: String!
    commentryChatId: String
    senderId: Int!
    type: String!
    feed_type: String
    content: String!
    createdAt: String!
    replyTo: String
    replyMessage: ReplyMessage
    reactions: [Reaction!]!
    userDetails: [ChatUser!]!
    pinComment: Boolean!
  }

  type PinnedMessage {
    position: Int!
    message: [Message!]!
  }

  type Query {
    getUser(userId: Int!): [ChatUser!]!
    getRoom(chatId: String!): [Room!]!
    getMessages(
      chatId: String!
      offset: Int!
      userId: Int!
      matchDate: String
      matchId: Int
    ): [Message!]!
    getAllMessageReactions(messageId: String!): [ReactionDetail!]!
    getPinnedMessage(chatId: String!, matchDate: String, matchId: Int): PinnedMessage
    getResetChat(chatId: String!, userId: Int!): Boolean
  }

  type Mutation {
    createUser(
      teamName: String!
      xp: Int!
      profilePicture: String!
      userId: Int!
      lastActive: String!
    ): ChatUser
    updateUser(id: String!, xp: Int!, profilePicture: String!, lastActive: String): ChatUser
    createMessage(
      chatId: String!
      senderId: Int!
      type: String!
      content: String!
      replyTo: String
      pinComment: Boolean
    ): Message
    deleteMessage(messageId: String!, userId: Int!): Boolean
    sendReaction(id: String!, userId: Int!, reactionId: Int!): Message
    deleteReaction(messageId: String!, userId: Int!, reactionId: Int!): Boolean
    createClub(id: String!, userId: Int!, clubId: String!): Room
    addUserToClub(id: String!, userId: Int!, clubId: String!): Room
    removeUserFromClub(id: String!, userId: Int!, clubId: String!): Room
    addInGroup(id: String!, userId: Int!, chatId: String!, type: String!): Room
  }

  type Subscription {
    messageSent(chatId: String!): Message!
  }
`);
