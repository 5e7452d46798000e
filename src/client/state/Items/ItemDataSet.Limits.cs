/*
 * Compares a character's level, sex and class with the limits of an item, separately for wearing
 * and for using it. The combined checks need all three to pass, while EquipNG tells a level that
 * is too low from a lasting mismatch.
 */
namespace yxMobile;

/// <summary>Who may wear or use the item.</summary>
public sealed partial class ItemDataSet
{
    /// <summary>
    /// Sex and class are masks that must share a bit with the character's, so a mask of 0 lets
    /// nobody pass.
    /// </summary>
    public int nEquipLimitClassBit, nEquipLimitLevel, nEquipLimitLevel2, nEquipLimitSexBit;

    public bool checkEquipLimit(int level, int sexBit, int classBit) =>
        checkEquipLimitLevel(level) && checkEquipLimitSex(sexBit) && checkEquipLimitClass(classBit);

    public bool checkEquipLimitLevel(int level) => level >= nEquipLimitLevel;

    public bool checkEquipLimitSex(int sexBit) => (sexBit & nEquipLimitSexBit) != 0;

    public bool checkEquipLimitClass(int classBit) => (classBit & nEquipLimitClassBit) != 0;

    public bool checkUseLimit(int level, int sexBit, int classBit) =>
        checkUseLimitLevel(level) && checkUseLimitSex(sexBit) && checkUseLimitClass(classBit);

    /// <summary>
    /// With a limit of 20, levels from 20 up pass; with the flag set, levels up to 20 do.
    /// </summary>
    public bool checkUseLimitLevel(int level) => isLeLevelLimit() ? level <= nUseLimitLevel : level >= nUseLimitLevel;

    public bool checkUseLimitSex(int sexBit) => (sexBit & nUseLimitSexBit) != 0;

    public bool checkUseLimitClass(int classBit) => (classBit & nUseLimitClassBit) != 0;

    /// <summary>Calls the action that tells whether the character can wear the item.</summary>
    /// <param name="_action_Warning">Only its level is too low.</param>
    public void EquipNG(PlayerDataSet _Status, Action? _action_Ok, Action? _action_Warning, Action? _action_NG)
    {
        // Class and sex come first, so the warning is given only when nothing but the level is in
        // the way.
        bool suits = checkEquipLimitClass(_Status.GetClassBit()) && checkEquipLimitSex(_Status.GetSexBit());
        Action? verdict = !suits ? _action_NG : checkEquipLimitLevel(_Status.GetLevel()) ? _action_Ok : _action_Warning;
        // A null action is skipped silently.
        verdict?.Invoke();
    }
}
