namespace yxMobile;

/// <summary>The tab of a category, or the button that opens the filters.</summary>
public sealed class ItemFooterIcon : CountedTab
{
    /// <summary>The category of the filter button.</summary>
    public const int Filter = -1;

    public ItemFooterIcon(Flow tabs, string name, bool isFilter = false) : base(tabs, name)
    {
        if (isFilter)
        {
            HideCount();
        }
    }

    public int categoryId { get; set; } = Filter;

    protected override int Id => categoryId;

    protected override bool IsUsable => categoryId == Filter || base.IsUsable;

    /// <param name="current">The category that the window shows.</param>
    public void ShowState(int current) => Mark(categoryId == Filter ? ItemFooterControl.HasFilters(current) : categoryId == current);
}
