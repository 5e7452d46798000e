namespace yxMobile;

/// <summary>What the player has taken on.</summary>
public sealed partial class CAdventureNoteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ADVENTURE_NOTE_WINDOW, "AdventureNoteWindow")
{
    public bool m_bOpenFlag;

    /// <summary>The list must be asked for again.</summary>
    public bool m_reload;

    /// <summary>Opened by the tutorial, which points at what to do.</summary>
    public bool m_isNavigation;

    public void cleanup() => NotBuilt.Yet();

    public void onMapBlockEnd() => NotBuilt.Yet();

    public void recvTrackingQuestResultFromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void setBookAndQuestCompleteList() => NotBuilt.Yet();
}
