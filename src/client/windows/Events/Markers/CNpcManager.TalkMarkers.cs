using System.Globalization;
using static orv3DEngine.ORVPlayerCharacter;

namespace yxMobile;

/// <summary>The markers in a talk that move the speaker's mouth and body, each for its page.</summary>
public sealed partial class CNpcManager
{
    private const string SpeakMarker = "@m[speak:", MotionMarker = "@m[motion:";

    private static readonly int[] s_talkMotions = [MOTION_IDLE, MOTION_IDLING_NPC00, MOTION_IDLING_NPC01, MOTION_IDLING_NPC02];

    /// <summary>The speaker's mouth moves for five seconds, but not while the guide speaks.</summary>
    public static string convertSpeakMarker(string text) => BeforeEachPage(text, static page =>
        ZozavurUtil.findZozavurKeyword(page) ? SpeakMarker + "0,0]" : page.Contains(SpeakMarker, StringComparison.Ordinal) ? "" : SpeakMarker + "5,0.2]");

    public static string convertMotionMarker(string text) => BeforeEachPage(text, static page =>
        ZozavurUtil.findZozavurKeyword(page) || page.Contains(MotionMarker, StringComparison.Ordinal)
            ? ""
            : $"{MotionMarker}{s_talkMotions[System.Random.Shared.Next(s_talkMotions.Length)]}]");

    private static string BeforeEachPage(string text, Func<string, string> marker) =>
        string.IsNullOrEmpty(text) ? text
            : string.Join(FormatTextCodeToUICode.PageEnd, text.Split(FormatTextCodeToUICode.PageEnd).Select(page => marker(page) + page));

    /// <summary>Moves the mouth and the body of who speaks a page.</summary>
    internal static void RunTalkMarkers(string page, ORVPlayerCharacter? model)
    {
        if (ArgumentOf(SpeakMarker, page).Split(',') is [string first, string second, ..]
            && float.TryParse(first, CultureInfo.InvariantCulture, out float duration) && duration >= 0
            && float.TryParse(second, CultureInfo.InvariantCulture, out float speed))
        {
            model?.startSpeak(duration, speed);
        }
        if (int.TryParse(ArgumentOf(MotionMarker, page), CultureInfo.InvariantCulture, out int motion) && motion != MOTION_CHARAMAKE)
        {
            model?.changeAction(motion, repeat: motion == MOTION_IDLE, force: false);
        }
    }

    /// <returns>Empty when the page has no such marker.</returns>
    private static string ArgumentOf(string marker, string page) =>
        page.Split(marker, 2) is [_, string rest] && rest.Split(']', 2) is [string argument, _] ? argument : "";
}
