namespace yxMobile;

/// <summary>The items on the shortcuts of each character. The options store them; -1 stands for none.</summary>
public sealed partial class GameDataSet
{
    public void ItemShortcutDataInit()
    {
        Options.ItemShortcutDataInit();
        Options.ItemShortcutDataInitEx();
    }

    /// <param name="saveNum">0 or 1; other numbers are ignored.</param>
    [Spare]
    public void setItemShortcutData(int characterID, int saveNum, long saveData) => Options.setItemShortcutData(characterID, saveNum, saveData);

    /// <param name="saveNum">0 to 7.</param>
    [Spare]
    public void setItemShortcutDataEx(int characterID, int saveNum, long saveData) => Options.setItemShortcutDataEx(characterID, saveNum, saveData);
}
