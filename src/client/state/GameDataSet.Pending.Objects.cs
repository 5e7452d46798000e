/*
 * Tells casting actions by a fixed list of numbers, and passes the adventure note's reload to
 * NotBuilt.Yet.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>
    /// For example, 41 gives true and 42 false.
    /// </summary>
    public static bool isCastingAction(int action) => action is 14 or 40 or 41 or 57 or 79;

    public void setReloadAdventureNote() => NotBuilt.Yet();
}
