namespace yxMobile;

/// <summary>The items on the shortcuts of each character. The options store them; -1 stands for none.</summary>
public sealed partial class GameDataSet
{
    private static GameOptionDataSet ShortcutStore => Services.Get<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);

    public void ItemShortcutDataInit()
    {
        ShortcutStore.ItemShortcutDataInit();
        ShortcutStore.ItemShortcutDataInitEx();
    }

    public long getItemShortcutData(int characterID, int loadNum) => ShortcutStore.getItemShortcutData(characterID, loadNum);

    public long getItemShortcutDataEx(int characterID, int loadNum) => ShortcutStore.getItemShortcutDataEx(characterID, loadNum);

    /// <param name="saveNum">0 or 1; other numbers are ignored.</param>
    public void setItemShortcutData(int characterID, int saveNum, long saveData) => ShortcutStore.setItemShortcutData(characterID, saveNum, saveData);

    /// <param name="saveNum">0 to 7.</param>
    public void setItemShortcutDataEx(int characterID, int saveNum, long saveData) => ShortcutStore.setItemShortcutDataEx(characterID, saveNum, saveData);
}
