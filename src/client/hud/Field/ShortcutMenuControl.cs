namespace yxMobile;

/// <summary>The small menu of the main screen, with the tracked quest.</summary>
public sealed partial class ShortcutMenuControl : Behaviour
{
    public bool dispFlag;

    /// <summary>Builds it into <see cref="MainScreen.QuestPlace"/>.</summary>
    public static ShortcutMenuControl? Create(MainScreen screen) => NotBuilt.Yet<ShortcutMenuControl?>();

    public void updateQuestInfo(string infoList, GameDataSet.QuestProgressInfoType infoType) => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();
}
