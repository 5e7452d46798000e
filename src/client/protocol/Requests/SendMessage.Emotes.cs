/*
 * Sends gestures and their messages; the emote request goes through Move, which adds place,
 * rotation, jump counter and time, while the others carry only their arguments.
 */
namespace yxMobile;

/// <summary>Gestures, and the lines that go with them.</summary>
public sealed partial class SendMessage
{
    public bool clientCharacterEmoteRequest(int emoteId) => Move(CL_CHARACTER_EMOTE_REQUEST, emoteId);

    public void clientEmoteMessageRequest(int targetGroupId, int targetId, int emoteMsgId) =>
        Begin(CL_EMOTE_MESSAGE_REQUEST).Int32(targetGroupId).Int32(targetId).Int32(emoteMsgId).Send();

    public void clientEmoteTargetMessageRequest(int targetGroupId, int targetId, int emoteId) =>
        Begin(CL_EMOTE_TARGET_MESSAGE_REQUEST).Int32(targetGroupId).Int32(targetId).Int32(emoteId).Send();

    public void clientEmoteRegisterFavoriteRequest(string favStr) => Begin(CL_EMOTE_REGISTER_FAVORITE_REQUEST).Text(favStr).Send();

    /// <summary>
    /// The character id is written first, the reverse of the parameters; both are ints, so a swap
    /// would compile unnoticed.
    /// </summary>
    public void clientEmotionRequest(int emotion_id, int charid) => Begin(CL_PLEMOTION_REQUEST).Int32(charid).Int32(emotion_id).Send();
}
