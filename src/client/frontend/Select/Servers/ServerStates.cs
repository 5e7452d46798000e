/*
 * Turns the state number of a server into the text and the tone with which lists and buttons show
 * it.
 */
using static yxMobile.ServerStateGetter.ServerInfo;

namespace yxMobile;

/// <summary>How the state of a server is shown.</summary>
internal static class ServerStates
{
    public static string TextOf(int state) => state switch
    {
        SVINFO_STATE_FINE => Texts.SERVER_FINE,
        SVINFO_STATE_CONGESTION1 or SVINFO_STATE_CONGESTION2 => Texts.SERVER_CROWDED,
        SVINFO_STATE_MAINTENANCE => Texts.SERVER_MAINTENANCE,
        _ => "",
    };

    /// <summary>
    /// A state unknown here has no text, yet it gets the same tone as the two crowded ones.
    /// </summary>
    public static Tone ToneOf(int state) => state switch
    {
        SVINFO_STATE_FINE => Tone.Good,
        SVINFO_STATE_MAINTENANCE => Tone.Disabled,
        _ => Tone.Bad,
    };
}
