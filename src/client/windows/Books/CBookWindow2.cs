namespace yxMobile;

/// <summary>The book of monsters and places.</summary>
public sealed partial class CBookWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_BOOK_WINDOW, "BookWindow2")
{
    public bool m_openFlag;

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Selects the page for the presentation of its completion.</summary>
    /// <returns>False when there is no such page.</returns>
    public bool searchPageCompleteEvent(int uniqueId) => NotBuilt.Yet<bool>();
}
