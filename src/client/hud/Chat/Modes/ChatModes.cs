using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>Which chat mode of the main screen goes with which message type of the log.</summary>
public static class ChatModes
{
    /// <summary>By chat mode.</summary>
    private static readonly int[] s_types =
        [MESSAGETYPE_NEAR, MESSAGETYPE_PARTY, MESSAGETYPE_PUBLIC, MESSAGETYPE_TELL, MESSAGETYPE_GUILD, MESSAGETYPE_CHANNEL];

    public static int TypeOf(int chatMode) => chatMode >= 0 && chatMode < s_types.Length ? s_types[chatMode] : MESSAGETYPE_NEAR;

    public static int ModeOf(int msgType) => Array.IndexOf(s_types, ChatChannelOf(msgType));
}
