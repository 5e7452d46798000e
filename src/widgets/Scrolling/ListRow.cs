namespace Widgets;

/// <summary>On each row of a <see cref="RecyclingList"/>: which item it shows now.</summary>
public class ListRow : Behaviour
{
    public int ItemIndex { get; set; }

    /// <summary>The row stands for another item, or its item has changed: fill it again.</summary>
    public Callbacks OnUpdate { get; } = new();

    public Callbacks OnPicked { get; } = new();

    public virtual void OnUpdateItem(Node item, int index)
    {
        ItemIndex = index;
        OnUpdate.Run();
    }

    /// <summary>For the owner's own click and key handlers.</summary>
    public void OnClickItem() => OnPicked.Run();
}
