namespace yxMobile;

/// <summary>The book of monsters and places.</summary>
public sealed partial class CBookWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_BOOK_WINDOW, "BookWindow2")
{
    public bool m_openFlag;

    public void cleanup() => NotBuilt.Yet();
}
