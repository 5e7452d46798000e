/*
 * Builds the status line of a recruitment: the reason why joining is refused or, if nothing
 * forbids it, a countdown or a note on warping. A caller takes SecondsLeft first and hands the
 * number to Of together with the same info and state, since CountDown reads it according to that
 * state.
 */
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>Why the player cannot join a recruitment, or how long something still takes.</summary>
/// <param name="IsRecruiting">It still looks for members.</param>
public readonly record struct RecruitInfoLine(string Text, bool IsRecruiting)
{
    private const int Minute = 60;

    /// <summary>The seconds that count down now; the line is the same while they are.</summary>
    /// <param name="state">As the window has it: an owner may have asked for another one.</param>
    public static int SecondsLeft(RecruitDetailInfo info, RecruitState state) =>
        state == RecruitState.RECRUIT_STATE_REQUESTED
            ? info.m_startTime == DateTime.MinValue || info.m_timeoutSec == 0 ? 0 : info.m_timeoutSec + SecondsUntil(info.m_startTime)
            : info.IsWarpSet ? Math.Max(SecondsUntil(info.m_warpStartTime), 0) : 0;

    /// <summary>
    /// A refusal wins over the countdown: with NG_LEVEL and 90 seconds left, the text is the one
    /// about levels. NONE and OK both count as no refusal.
    /// </summary>
    public static RecruitInfoLine Of(RecruitDetailInfo info, RecruitState state, CheckInviteConditionResult verdict, int secondsLeft)
    {
        bool recruits = state == RecruitState.RECRUIT_STATE_REQUESTED;
        return verdict is CheckInviteConditionResult.NONE or CheckInviteConditionResult.OK ? CountDown(info, state, secondsLeft) : new(Marked(Reason(verdict)), recruits);
    }

    private static RecruitInfoLine CountDown(RecruitDetailInfo info, RecruitState state, int left)
    {
        bool recruits = state == RecruitState.RECRUIT_STATE_REQUESTED;
        // This has to come before the countdown, because SecondsLeft gives 0 for a missing start
        // time and that would read as a countdown that has reached its end.
        if (recruits && info.m_startTime == DateTime.MinValue)
        {
            return new("", true);
        }
        if (recruits && info.m_timeoutSec == 0)
        {
            return new(info.m_enableWarp ? "" : Texts.MES_INDEX_PT_RECRUIT_NO_WARP, true);
        }
        if (recruits)
        {
            // At 0 the countdown still shows; at -1 the text is empty and IsRecruiting is false,
            // although the state is still REQUESTED.
            return left < 0 ? new("", false) : new(Texts.MES_INDEX_PT_RECRUIT_INFO_RECRUIT_STOP_COUNTDOWN.Replace("<TIME>", Duration(left)), true);
        }
        if (info is { m_enableWarp: true, IsWarpSet: true })
        {
            // SecondsLeft never goes below 0 here, so a warp time that has passed stays at 0
            // seconds.
            return new(Texts.MES_INDEX_PT_RECRUIT_INFO_WARP_COUNTDOWN.Replace("<TIME>", Duration(left)), false);
        }
        return new(state == RecruitState.RECRUIT_STATE_STOPPED && !info.m_enableWarp ? Texts.MES_INDEX_PT_RECRUIT_NO_WARP : "", false);
    }

    /// <summary>
    /// 125 gives 2 minutes and " 5" seconds, 60 gives 1 and " 0", and 59 uses the text without
    /// minutes. Seconds are padded to two places.
    /// </summary>
    private static string Duration(int seconds) => seconds >= Minute
        ? Texts.RECRUIT_MINUTES.Replace("<MIN>", Marked($"{seconds / Minute}")).Replace("<SEC>", Marked($"{seconds % Minute,2}"))
        : Texts.RECRUIT_SECONDS.Replace("<SEC>", Marked($"{seconds,2}"));

    private static string Reason(CheckInviteConditionResult verdict) => verdict switch
    {
        CheckInviteConditionResult.NG_PARTY_MEMBER => Texts.MES_INDEX_PT_RECRUIT_JOIN_NG_PARTY_MEMBER,
        CheckInviteConditionResult.NG_RECRUIT_MEMBER => Texts.MES_INDEX_PT_RECRUIT_JOIN_NG_RECRUIT_MEMBER,
        CheckInviteConditionResult.NG_CONDITION_ZONE => Texts.RECRUIT_AREA_CLOSED,
        CheckInviteConditionResult.NG_CONDITION_TOWER => Texts.RECRUIT_TOWER_CLOSED,
        CheckInviteConditionResult.NG_CONDITION_OTHER => Texts.RECRUIT_CONDITIONS,
        CheckInviteConditionResult.NG_LEVEL => Texts.RECRUIT_LEVEL_CONDITIONS,
        CheckInviteConditionResult.NG_STOP => Texts.MES_INDEX_PT_RECRUIT_JOIN_NG_STOP,
        _ => "",
    };

    /// <summary>
    /// Empty text stays empty, so a verdict that Reason does not list gives a line without any
    /// text.
    /// </summary>
    private static string Marked(string text) => text.Length > 0 ? Tone.Title.Mark(text) : "";
}
