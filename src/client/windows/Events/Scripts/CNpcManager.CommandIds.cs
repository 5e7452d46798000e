/*
 * Numbers the commands that a script can hold and turns a number back into its name for the log.
 * The ids arrive in messages as plain integers, so a value changed here no longer matches what the
 * sender means. getCmdName searches the public fields of the class by reflection, so a new EVCMD_
 * constant is found without a table. It tests the prefix first, because asking a field that is no
 * constant for its raw value throws.
 */
namespace yxMobile;

/// <summary>The commands of a script.</summary>
public sealed partial class CNpcManager
{
    public const int EVCMD_SPEAK = 1001;
    public const int EVCMD_SELECT = 1002;
    public const int EVCMD_GOTO = 1003;
    public const int EVCMD_WARP = 1006;
    public const int EVCMD_AREA_WARP = 1007;
    public const int EVCMD_SPEAK_NC = 1011;
    public const int EVCMD_MSGDLG = 1020;
    public const int EVCMD_MSGBALLOON = 1030;
    public const int EVCMD_QUEST_START = 1100;
    public const int EVCMD_CALL_VENDER = 1120;
    public const int EVCMD_CALL_SUCCESSIONSKILL = 1200;
    /// <summary>
    /// This id and the three after it, 1250 to 1253, are matched as one range by HasNoParameters; a
    /// new id between them would be read as a command without parameters.
    /// </summary>
    public const int EVCMD_CALL_STORAGE = 1250;
    public const int EVCMD_CALL_SHARED_STORAGE = 1251;
    public const int EVCMD_CALL_STORAGE_FOR_DRESSUP = 1252;
    public const int EVCMD_CALL_BUY_SHARED_STORAGE_SLOT = 1253;
    public const int EVCMD_CALL_JOBCHANGE = 1300;
    public const int EVCMD_CALL_INN = 1301;
    /// <summary>
    /// Begins the second such range, 1302 to 1306. 1307 lies outside it and takes one number.
    /// </summary>
    public const int EVCMD_CALL_POSTAL = 1302;
    public const int EVCMD_CALL_BANK = 1303;
    public const int EVCMD_CALL_REPAIR = 1304;
    public const int EVCMD_CALL_NFT_IMPORT = 1305;
    public const int EVCMD_CALL_FT_IMPORT = 1306;
    public const int EVCMD_CALL_CM_TOWER_INFO = 1307;
    public const int EVCMD_CALL_CM_TOWER_ENTER = 1308;
    public const int EVCMD_CALL_EKYC_WEB = 1309;
    public const int EVCMD_OPEN_WEB = 1400;
    public const int EVCMD_OPEN_WEB_URL = 1401;
    public const int EVCMD_EXEC_SCRIPT = 1500;
    public const int EVCMD_EXEC_SCRIPT_PE = 1501;
    public const int EVCMD_EXEC_SCRIPT_PE2 = 1502;
    public const int EVCMD_RESET_CAMERA = 1600;
    public const int EVCMD_CTRL_CAMERA_AROUND_ME = 1601;
    public const int EVCMD_PLAY_SOUND = 1700;
    public const int EVCMD_FADE = 1800;
    public const int EVCMD_OPEN_UI = 1900;
    public const int EVCMD_PLAYER_ACTION = 2100;
    public const int EVCMD_NPC_ACTION = 2200;
    public const int EVCMD_PLAY_CUTSCENE = 2300;
    public const int EVCMD_PLAY_SIGNAGE_VIDEO_FULLSCREEN = 2400;
    public const int EVCMD_END = 10000;

    /// <returns>The name of its constant, for the log; empty for an unknown id.</returns>
    public static string getCmdName(int id) => typeof(CNpcManager).GetFields()
        .FirstOrDefault(field => field.Name.StartsWith("EVCMD_", StringComparison.Ordinal) && id.Equals(field.GetRawConstantValue()))?.Name ?? "";
}
