namespace yxMobile;

/// <summary>A row of a <see cref="ZQUIVrWrapContent"/>.</summary>
public class ZQUIVrItem : ListRow
{
    /// <summary>The item that the row shows now.</summary>
    public int m_itemIndex
    {
        get => ItemIndex;
        set => ItemIndex = value;
    }

    /// <summary>The row stands for another item, or its item has changed: fill it.</summary>
    public Callbacks onUpdateItem => OnUpdate;

    public Callbacks onClickItem => OnPicked;
}
