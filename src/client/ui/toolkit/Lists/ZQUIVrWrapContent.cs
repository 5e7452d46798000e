namespace yxMobile;

/// <summary>The list of the game's windows: any number of items on a few rows. The kit's "List" makes one with all that belongs to it.</summary>
public class ZQUIVrWrapContent : RecyclingList
{
    public int m_itemNum => ItemNum;

    /// <summary>Moves the rows across the direction of the list.</summary>
    public Vector2 childPositionOffset
    {
        get => ChildPositionOffset;
        set => ChildPositionOffset = value;
    }

    public new ZQUIVrScrollView? GetScrollView() => base.GetScrollView() as ZQUIVrScrollView;

    /// <summary>Tells a row which item it shows now, unless the owner fills rows itself.</summary>
    public void DefOnInitializeItem(Node go, int index, int realIndex) => go.Get<ListRow>()?.OnUpdateItem(go, realIndex);
}
