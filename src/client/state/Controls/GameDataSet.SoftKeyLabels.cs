/*
 * Numbers the labels that a window can choose for the two handset keys. The choice itself is kept
 * in m_softKeyLabelIndex1 and m_softKeyLabelIndex2, where -1 means no label, and
 * clearSoftKeyLabelIndex puts both back to -1. Since these are constants, the compiler copies
 * their values into the code that uses them, so a changed number reaches another assembly only
 * when that is rebuilt.
 */
namespace yxMobile;

/// <summary>Names of the two keys below the screen of a handset. No screen shows them today; windows still choose them.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// Zero is a real label, so a test for "no label" has to compare with -1.
    /// </summary>
    public const int SOFTKEY_LABEL_MENU = 0;
    public const int SOFTKEY_LABEL_RETURN = 1;
    public const int SOFTKEY_LABEL_CLOSE = 2;
    public const int SOFTKEY_LABEL_APPEXIT = 3;
    public const int SOFTKEY_LABEL_SOUNDON = 4;
    public const int SOFTKEY_LABEL_SOUNDOFF = 5;
    public const int SOFTKEY_LABEL_TOTITLE = 6;
    public const int SOFTKEY_LABEL_RESEARCH = 7;
    public const int SOFTKEY_LABEL_LOOK = 8;
    public const int SOFTKEY_LABEL_TALK = 9;
    public const int SOFTKEY_LABEL_SELECT = 10;
    public const int SOFTKEY_LABEL_DETAIL = 11;
    public const int SOFTKEY_LABEL_CANCEL = 12;
    public const int SOFTKEY_LABEL_CLEAR = 13;
    public const int SOFTKEY_LABEL_LIST = 14;
    public const int SOFTKEY_LABEL_MAP = 15;
    public const int SOFTKEY_LABEL_NEXTPAGE = 16;
    public const int SOFTKEY_LABEL_CHANGE = 17;
    public const int SOFTKEY_LABEL_SERVERDETAIL = 18;
    public const int SOFTKEY_LABEL_MAP_NPC_SEARCH_ON = 19;
    public const int SOFTKEY_LABEL_TO_SITE = 20;
    public const int SOFTKEY_LABEL_NAME = 21;
    public const int SOFTKEY_LABEL_FIXED_CHAT = 22;
    public const int SOFTKEY_LABEL_BULKSELL = 23;
    public const int SOFTKEY_LABEL_BULKDELI = 24;
    public const int SOFTKEY_LABEL_ABANDONMENT = 25;
    public const int SOFTKEY_LABEL_TAKEOUT = 26;
    public const int SOFTKEY_LABEL_DEPOSIT = 27;
    public const int SOFTKEY_LABEL_SETTING = 28;
    public const int SOFTKEY_LABEL_SKILL = 29;
    public const int SOFTKEY_LABEL_SEL_SERVER = 30;
    public const int SOFTKEY_LABEL_PREVPAGE = 31;
    /// <summary>
    /// The number 32 has no name here: the labels go from 31 straight to 33.
    /// </summary>
    public const int SOFTKEY_LABEL_MINI_MAIL = 33;
    public const int SOFTKEY_LABEL_SCREENSHOT = 34;
    public const int SOFTKEY_LABEL_BULK_REPAIR = 35;
    public const int SOFTKEY_LABEL_NEXT = 36;
    public const int SOFTKEY_LABEL_STOP_ATTACK = 37;
    public const int SOFTKEY_LABEL_TRACKING_QUEST = 38;
    public const int SOFTKEY_LABEL_STOP_TRACKING_QUEST = 39;
    /// <summary>
    /// One above the highest label, 39, and no label itself; a new label numbered 40 would move
    /// this to 41.
    /// </summary>
    public const int SOFTKEY_LABEL_MAX = 40;
}
