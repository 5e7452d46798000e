namespace yxMobile;

/// <summary>What the player has taken on.</summary>
public sealed partial class CAdventureNoteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ADVENTURE_NOTE_WINDOW, "AdventureNoteWindow")
{
    public bool m_bOpenFlag;

    /// <summary>The list must be asked for again.</summary>
    public bool m_reload;

    /// <summary>An event of the tutorial has opened it.</summary>
    public bool m_tutorialFlag;


    /// <summary>Opened by the tutorial, which points at what to do.</summary>
    public bool m_isNavigation;

    public void cleanup() => NotBuilt.Yet();

    public void onMapBlockEnd() => NotBuilt.Yet();

    public void recvTrackingQuestResultFromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void setBookAndQuestCompleteList() => NotBuilt.Yet();

    public void renewActiveQuestDetailFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void resetList() => NotBuilt.Yet();

    public void addQuest(AdventureNoteQuest quest) => NotBuilt.Yet();

    public void recvQuestList() => NotBuilt.Yet();

    public void setOpenQuestDetailsData(int mode, AdventureNoteQuest quest) => NotBuilt.Yet();

    public bool isActiveSatisfy(int questId) => NotBuilt.Yet<bool>();

    public bool isActiveComplete(int questId) => NotBuilt.Yet<bool>();

    public void setActiveSatisfy(int questId) => NotBuilt.Yet();
}
