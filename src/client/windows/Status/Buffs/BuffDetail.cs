/*
 * Turns one buff's counters, flags and end time into the two-line text of the buff list.
 * getLimitInfoTextAll joins Remaining, which picks one kind of text and leaves the clock to
 * Duration, with Deadline. The templates come from Texts, and their placeholders are filled by
 * plain replacement.
 */
namespace yxMobile;

/// <summary>One buff as the server describes it. A counter below 0 does not apply.</summary>
public sealed record BuffDetail(int buffId, int skillId, int flags, string name, int iconIndex, int coverSkillGroupId, string effectInfo,
    int leftMinute, int leftSecond, CBuffDetailsWindow.TimeLimit? timeLimit, int leftDistance)
{
    private const int MinutesInHour = 60;

    /// <summary>
    /// Fills places of the list that have got no data yet. Its counters are -1 and not 0, so that
    /// Remaining gives no text for it.
    /// </summary>
    public static BuffDetail Empty { get; } = new(0, 0, 0, "", 0, 0, "", -1, -1, null, -1);

    /// <summary>What is left of it, and on a second line when it ends at the latest.</summary>
    public string getLimitInfoTextAll() => $"{Remaining()}\n {Deadline()}";

    /// <summary>
    /// The first match wins: steps left come before time, and a negative minute count ends it with
    /// no text. Duration is therefore reached with leftMinute at 0 or more.
    /// </summary>
    private string Remaining() =>
        leftDistance >= 0 ? Texts.MES_INDEX_SP_00121.Replace("<STEPS>", $"{leftDistance}")
        : leftMinute < 0 ? ""
        : (flags & PlayerDataSet.BUFF_DETAIL_FLAG_EAT_BUFF) != 0 ? Texts.MES_INDEX_SP_00127
        : Texts.MES_INDEX_SP_00116 + Duration() + (timeLimit is null ? "" : Texts.MES_INDEX_SP_00124);

    /// <summary>
    /// 135 minutes and 5 seconds give 2, 15 and 05. Missing seconds count as 00 beside minutes, but
    /// at 0 minutes the raw leftSecond decides between a seconds text and one without a number.
    /// </summary>
    private string Duration() => (leftMinute, Seconds: Math.Max(leftSecond, 0)) switch
    {
        ( >= MinutesInHour, int seconds) => Texts.MES_INDEX_SP_00122
            .Replace("<HH>", $"{leftMinute / MinutesInHour}")
            .Replace("<MM>", $"{leftMinute % MinutesInHour:00}")
            .Replace("<SS>", $"{seconds:00}"),
        ( > 0, int seconds) => Texts.MES_INDEX_SP_00123.Replace("<MM>", $"{leftMinute}").Replace("<SS>", $"{seconds:00}"),
        _ => leftSecond >= 0 ? Texts.MES_INDEX_SP_00126.Replace("<SS>", $"{leftSecond}") : Texts.MES_INDEX_SP_00117,
    };

    /// <summary>
    /// Writes the numbers as they came instead of building a DateTime, which would throw on an
    /// invalid date. The second is left out.
    /// </summary>
    private string Deadline() => timeLimit is not { } end ? "" : Texts.MES_INDEX_SP_00125
        .Replace("<YEAR>", $"{end.year}")
        .Replace("<MONTH>", $"{end.month:00}")
        .Replace("<DAY>", $"{end.day:00}")
        .Replace("<HH>", $"{end.hour}")
        .Replace("<MM>", $"{end.minute:00}");
}
