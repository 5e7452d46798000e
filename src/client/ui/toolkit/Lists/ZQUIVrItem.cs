namespace yxMobile;

/// <summary>On each row of a <see cref="ZQUIVrWrapContent"/>: which item it shows now.</summary>
public class ZQUIVrItem : Behaviour
{
    public int m_itemIndex;

    public int ItemIndex
    {
        get => m_itemIndex;
        set => m_itemIndex = value;
    }

    /// <summary>The row stands for another item, or its item has changed: fill it again.</summary>
    public Callbacks onUpdateItem { get; } = new();

    public Callbacks onClickItem { get; } = new();

    public virtual void OnUpdateItem(Node item, int index)
    {
        m_itemIndex = index;
        onUpdateItem.Run();
    }

    /// <summary>For the owner's own click and key handlers.</summary>
    public void OnClickItem() => onClickItem.Run();
}
