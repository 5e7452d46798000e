/*
 * Names the steps of character creation as fixed six-character tokens, in the string form that
 * sendCharaMakeAdjustEvent takes and passes on to sendAdjustEvent.
 */
namespace yxMobile;

/// <summary>What the attribution service is told while a character is made.</summary>
public sealed partial class GameDataSet
{
    public const string ADJUST_EVENT_CHARAMAKE_AUTO_MAN = "mkaman";
    public const string ADJUST_EVENT_CHARAMAKE_AUTO_WOMAN = "mkawom";
    public const string ADJUST_EVENT_CHARAMAKE_CUSTOM = "mkcust";
    public const string ADJUST_EVENT_CHARAMAKE_SEX_MAN = "mksman";
    public const string ADJUST_EVENT_CHARAMAKE_SEX_WOMAN = "mkswom";
    public const string ADJUST_EVENT_CHARAMAKE_FACE = "mkface";
    public const string ADJUST_EVENT_CHARAMAKE_HAIR = "mkhair";
    /// <summary>
    /// The closing digit is not the class number used by classNameShort: the cleric has 1 here but
    /// 2 there, and the wizard 3 here but 1 there. Don't build these tokens from a class number.
    /// </summary>
    public const string ADJUST_EVENT_CHARAMAKE_JOB_FIGHTER = "mkjob0";
    public const string ADJUST_EVENT_CHARAMAKE_JOB_CLERIC = "mkjob1";
    public const string ADJUST_EVENT_CHARAMAKE_JOB_THIEF = "mkjob2";
    public const string ADJUST_EVENT_CHARAMAKE_JOB_WIZARD = "mkjob3";
    public const string ADJUST_EVENT_CHARAMAKE_NAME = "mkname";
    public const string ADJUST_EVENT_CHARAMAKE_FINISH = "mkfin1";
    public const string ADJUST_EVENT_CHARAMAKE_FINISH2 = "mkfin2";
}
