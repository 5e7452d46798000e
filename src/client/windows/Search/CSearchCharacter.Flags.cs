namespace yxMobile;

/// <summary>The filters of the search and the wishes of a profile, as the server and the screen know them.</summary>
public sealed partial class CSearchCharacter
{
    /// <summary>What a player may look for, as bits of a profile.</summary>
    public const int HOPE_NO = 0, HOPE_FRIEND = 1, HOPE_BEGINNER = 2, HOPE_PT_JOIN = 4, HOPE_PT_MEMBER = 8;

    /// <summary>The same, as filters of a search: who hopes for friends, beginners, who hopes for a party.</summary>
    public const int SEARCH_NONE = 0, SEARCH_MY_FRIREND_HOPE = 4, SEARCH_ONLY_BEGINNER = 8, SEARCH_PT_MEMBER_JOIN_HOPE = 16;

    /// <summary>Any class, or every class by its bit.</summary>
    public const int OPTION_NO_CLASS = 256, OPTION_ALL_CLASS = 0xFFFF000;

    private const int FirstClassBit = 12, ClassWithoutFilter = 3;

    private static readonly string[] s_classSigns =
    [
        "ICN_JOB_S_000_FIGHTER", "ICN_JOB_S_001_WIZARD", "ICN_JOB_S_002_CLERIC", "ICN_JOB_S_003_ENCHANTER", "ICN_JOB_S_004_THIEF",
        "ICN_JOB_S_005_GUARDIAN", "ICN_JOB_S_009_ASSASSIN", "ICN_JOB_S_008_BISHOP", "ICN_JOB_S_007_WARLOCK", "ICN_JOB_S_006_MAGICKNIGHT",
        "ICN_JOB_S_010_MONK", "ICN_JOB_S_012_DGBUSTER", "ICN_JOB_S_011_DGLANCER", "ICN_JOB_S_013_DGSABER", "ICN_JOB_S_014_SAMURAI",
        "ICN_JOB_S_015_NINJA",
    ];

    /// <returns>The wish that a filter looks for.</returns>
    public static int ConvertFromSearchFlagToHopeFlag(int searchFlag) => searchFlag switch
    {
        SEARCH_MY_FRIREND_HOPE => HOPE_FRIEND,
        SEARCH_ONLY_BEGINNER => HOPE_BEGINNER,
        SEARCH_PT_MEMBER_JOIN_HOPE => HOPE_PT_JOIN,
        _ => HOPE_NO,
    };

    /// <returns>The name of a wish, as the filters show it.</returns>
    public static string ConvertFromHopeFlagToSearchFilterName(int hopeFlag) => hopeFlag switch
    {
        HOPE_FRIEND => Texts.SEARCH_WANTS_FRIENDS,
        HOPE_BEGINNER => Texts.SEARCH_BEGINNER,
        HOPE_PT_JOIN => Texts.SEARCH_WANTS_PARTY,
        _ => Texts.MES_INDEX_SP_02528,
    };

    public static int flagToState(int hopeFlags) =>
        (hopeFlags & HOPE_FRIEND) != 0 ? 3 : (hopeFlags & HOPE_PT_JOIN) != 0 ? 2 : (hopeFlags & HOPE_BEGINNER) != 0 ? 1 : 0;

    private static List<SearchCharacterWindow.JobFilterSetting> MakeClassFilters()
    {
        List<SearchCharacterWindow.JobFilterSetting> filters = [new(OPTION_NO_CLASS, Texts.SEARCH_ANY_CLASS, s_classSigns[ClassWithoutFilter])];
        for (int job = 0; job < GameDataSet.CLASS_MAX; job++)
        {
            if (job != ClassWithoutFilter)
            {
                filters.Add(new(1 << (FirstClassBit + job), GameDataSet.getClassName(job, bFullName: true), s_classSigns[job]));
            }
        }

        return filters;
    }

    private static Dictionary<string, int> MakeTypeFilters() => new()
    {
        [Texts.MES_INDEX_SP_02528] = SEARCH_NONE,
        [Texts.SEARCH_BEGINNER] = SEARCH_ONLY_BEGINNER,
        [Texts.SEARCH_WANTS_PARTY] = SEARCH_PT_MEMBER_JOIN_HOPE,
        [Texts.SEARCH_WANTS_FRIENDS] = SEARCH_MY_FRIREND_HOPE,
    };
}
