/*
 * Writes the player's chat as free text, as ready-made lines or as calls to join. Each group has
 * variants for a single recipient and for a guild, which put the recipient's fields between the
 * line and the balloon time. Phrase and Join write the common front part; their callers add the
 * rest and send it. No method reports whether the line went out.
 */
namespace yxMobile;

/// <summary>What the player says. Each line tells how many seconds its balloon may show.</summary>
public sealed partial class SendMessage
{
    /// <summary>For lines that call players together.</summary>
    public const int CLIENT_JOIN_CHAT_FLAG_NONE = 0, CLIENT_JOIN_CHAT_FLAG_USE_ONE_CHARACTER = 1;

    /// <summary>
    /// Read anew for each line, so a changed option counts from the next one. It is sent as 16
    /// bits.
    /// </summary>
    private int BalloonTime => Options.getSendBalloonShowSec();

    /// <param name="msgType">Who is to hear it: one of the MESSAGETYPE constants of the chat log.</param>
    public void clientChatMessageRequest(int msgType, string text) => Begin(CL_CHAT_MESSAGE_REQUEST).Int32(msgType).Text(text).Int16(BalloonTime).Send();

    /// <summary>
    /// Shares its message kind with plain and guild chat, and only msgType stands before the text.
    /// It therefore has to fit the method chosen, as the fields behind the text differ.
    /// </summary>
    public void clientTellChatMessageRequest(int msgType, string text, int tellCharacterId, string tellCharacterName, string tellCharacterNameId) =>
        Begin(CL_CHAT_MESSAGE_REQUEST).Int32(msgType).Text(text).Int32(tellCharacterId).Text(tellCharacterName).Text(tellCharacterNameId)
            .Int16(BalloonTime).Send();

    public void clientGuildChatMessageRequest(int msgType, string text, string guildId, string guildName) =>
        Begin(CL_CHAT_MESSAGE_REQUEST).Int32(msgType).Text(text).Text(guildId).Text(guildName).Int16(BalloonTime).Send();

    /// <summary>
    /// No channel is named in the message; only msgType sets it apart from other plain chat.
    /// </summary>
    public void clientChannelChatMessageRequest(int msgType, string text) => clientChatMessageRequest(msgType, text);

    // Ready-made lines, by their number or as they are

    [Spare]
    public void clientFixedChatMessageRequest(int msgType, string text) =>
        Begin(CL_FIXEDCHAT_MESSAGE_REQUEST).Int32(msgType).Text(text).Int16(BalloonTime).Send();

    /// <param name="replaceMsg">Stands in the line's open place.</param>
    public void clientFixedChatMessageIdRequest(int msgType, int msgId, string replaceMsg) => Phrase(msgType, msgId, replaceMsg).Int16(BalloonTime).Send();

    /// <summary>
    /// The recipient is given by id, name and name id, in the same order as for free text.
    /// </summary>
    public void clientTellFixedChatMessageIdRequest(int msgType, int msgId, string replaceMsg, int tellCharacterId,
        string tellCharacterName, string tellCharacterNameId) =>
        Phrase(msgType, msgId, replaceMsg).Int32(tellCharacterId).Text(tellCharacterName).Text(tellCharacterNameId).Int16(BalloonTime).Send();

    public void clientGuildFixedChatMessageIdRequest(int msgType, int msgId, string replaceMsg, string guildId, string guildName) =>
        Phrase(msgType, msgId, replaceMsg).Text(guildId).Text(guildName).Int16(BalloonTime).Send();

    public void clientChannelFixedChatMessageIdRequest(int msgType, int msgId, string replaceMsg) =>
        clientFixedChatMessageIdRequest(msgType, msgId, replaceMsg);

    // Lines that call players together

    [Spare]
    public void clientJoinChatMessageRequest(int msgType, string text, int flags) => Join(msgType, text, flags).Int16(BalloonTime).Send();

    [Spare]
    public void clientTellJoinChatMessageRequest(int msgType, string text, int flags, int tellCharacterId, string tellCharacterName,
        string tellCharacterNameId) =>
        Join(msgType, text, flags).Int32(tellCharacterId).Text(tellCharacterName).Text(tellCharacterNameId).Int16(BalloonTime).Send();

    [Spare]
    public void clientGuildJoinChatMessageRequest(int msgType, string text, int flags, string guildId, string guildName) =>
        Join(msgType, text, flags).Text(guildId).Text(guildName).Int16(BalloonTime).Send();

    /// <summary>
    /// Has a message kind of its own, with neither msgType nor balloon time.
    /// </summary>
    [Spare]
    public void clientWhisperRequest(int char_id, string text) => Begin(CL_WHISPER_REQUEST).Int32(char_id).Text(text).Send();

    /// <summary>
    /// Writes the replacement text before the line's number, the reverse of the parameters. The
    /// message stays open: the caller must add the balloon time last and call Send.
    /// </summary>
    private GameRequest Phrase(int msgType, int msgId, string replaceMsg) =>
        Begin(CL_FIXEDCHAT_MESSAGE_ID_REQUEST).Int32(msgType).Text(replaceMsg).Int32(msgId);

    /// <summary>
    /// The flags come before the text and keep only their low 8 bits. As with Phrase, the caller
    /// completes and sends the message.
    /// </summary>
    private GameRequest Join(int msgType, string text, int flags) => Begin(CL_JOINCHAT_MESSAGE_REQUEST).Int32(msgType).Byte(flags).Text(text);
}
