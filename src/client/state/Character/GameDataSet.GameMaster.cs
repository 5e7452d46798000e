/*
 * Holds a game master's rights and the debugging settings that depend on them. setMyPermission
 * stores the letters, and the isEnable properties look for D and B in them at each read, so a new
 * string counts at once. The three developer properties and SetValueDebugPlayerStatus check for D
 * before they store, so the permission has to arrive first; a value set earlier is dropped.
 * Switches and status flags are bit sets, while the picture mode is a single number.
 */
namespace yxMobile;

/// <summary>The rights of a game master and the switches that they open.</summary>
public sealed partial class GameDataSet
{
    public const int GMFLAG_TAG = 1, GMFLAG_HIDE = 2, GMFLAG_INVINCIBLE = 4, GMFLAG_MOVIE = 8, GMFLAG_IFSHOW = 16, GMFLAG_NOTAGSHOW = 32;
    public const int GMFLAG_SET_UNBREAKABLE_EQUIPITEM = 64, GMFLAG_UNBREAKABLE_EQUIPITEM = 128, GMFLAG_FLY = 256;

    // What a game master's pictures show.
    public const int GMSS_MODE_NONE = 0, GMSS_MODE_UI = 1, GMSS_MODE_NOUI = 2, GMSS_MODE_UI_NOMYCHARA = 3, GMSS_MODE_NOUI_NOMAYCHARA = 4;
    public const int GMSS_MODE_MOVIE = 5, GMSS_MODE_MOVIE_WITH_NAME = 6, GMSS_MODE_NO_MYCHARA = 7;
    public const int GMSS_MODE_MOVIE_PCNONAME = 8, GMSS_MODE_MOVIE_NO_MYCHARA_PCNONAME = 9;
    public const int GMSS_DOF_MODE_OFF = 0, GMSS_DOF_MODE_ON = 1;

    /// <summary>
    /// Indexed by debugType; the first starts switched off.
    /// </summary>
    private readonly bool[] m_debugPlayerStatusApproach = [false, true, true];

    /// <summary>GMFLAG bits.</summary>
    public int m_myGMStatusFlags { get; private set; }

    /// <summary>One of the GMSS_MODE constants.</summary>
    public int m_GmSSMode { get; private set; }
    private int m_GmSSDofMode;

    private DeveloperSwitches _switches = DeveloperSwitches.ManyCharacters | DeveloperSwitches.NewShopLook;
    private bool m_debugDispEquipItemDurability;

    /// <summary>A letter for each right. Only the server gives them.</summary>
    public string myPermission { get; private set; } = "";

    /// <summary>
    /// The letters can stand in any order and together: "BD" gives both rights. A small d does not
    /// count.
    /// </summary>
    public bool isMyPermissionDev => myPermission.Contains('D');

    public bool isMyPermissionBotKiller => myPermission.Contains('B');

    public bool isEnableGMMenu => isMyPermissionDev || isMyPermissionBotKiller;

    public bool isEnableGMDev => isMyPermissionDev;

    public bool isEnableGMBotKill => isMyPermissionBotKiller;

    // Only a developer can change these.
    public bool showGMTargetInfo { get; set => field = isMyPermissionDev ? value : field; }

    /// <summary>
    /// Without the right, the setter writes the old value back, so the assignment is ignored
    /// without an error.
    /// </summary>
    public bool showDurabilityStatusInfo { get; set => field = isMyPermissionDev ? value : field; }

    public bool equipWindowDebugMode { get; set => field = isMyPermissionDev ? value : field; }

    public void setMyPermission(string permission) => myPermission = permission;

    /// <summary>
    /// True for the modes 5 and 6.
    /// </summary>
    public bool isGMMovieMode() => m_GmSSMode is GMSS_MODE_MOVIE or GMSS_MODE_MOVIE_WITH_NAME;

    /// <summary>
    /// With several switches combined, one that is on is enough.
    /// </summary>
    public bool IsSwitchedOn(DeveloperSwitches which) => (_switches & which) != 0;

    /// <summary>
    /// Touches only the named bits. At the start 1 and 512 are set; switching 512 off leaves 1.
    /// </summary>
    public void Switch(DeveloperSwitches which, bool on) => _switches = on ? _switches | which : _switches & ~which;

    public void setMyGMStatusFlags(int flags) => m_myGMStatusFlags = flags;

    public void setGmSSMode(int mode) => m_GmSSMode = mode;

    public void setGmSSDofMode(int mode) => m_GmSSDofMode = mode;

    public bool isGmSSDofMode() => m_GmSSDofMode == GMSS_DOF_MODE_ON;

    /// <summary>Switches one of the status window's buttons for approaching a player.</summary>
    public void SetValueDebugPlayerStatus(int debugType, int value)
    {
        // The cast makes a negative type too large, so one comparison guards both ends of the
        // array.
        if (isMyPermissionDev && (uint)debugType < m_debugPlayerStatusApproach.Length)
        {
            m_debugPlayerStatusApproach[debugType] = value != 0;
        }
    }

    /// <summary>
    /// A type out of range reads as false instead of throwing.
    /// </summary>
    public bool GetValueDebugPlayerStatus(int debugType) => m_debugPlayerStatusApproach.ElementAtOrDefault(debugType);

    public bool isDebugDispEquipItemDurability() => m_debugDispEquipItemDurability;

    public void setDebugDispEquipItemDurability(bool show) => m_debugDispEquipItemDurability = show;
}
