/*
 * Builds one clickable row for a class filter in a grid; a click only reports the name, and
 * whoever holds the rows sets IsSelected.
 */
namespace yxMobile;

/// <summary>A class to search for, with its sign.</summary>
public sealed class SearchCharacterJobFilterSelection
{
    private const int SignSize = 28;

    private readonly Flow m_rootWidget;

    public SearchCharacterJobFilterSelection(Flow grid, int width, SearchCharacterWindow.JobFilterSetting setting, Action<string> clicked)
    {
        // Callers find the filter again by this title, so it has to differ between the rows.
        Name = setting.m_titleName;
        m_rootWidget = grid.Row($"Class{setting.m_filterValue}", Sizes.Small).On(Ground.Row).Padded(Sizes.Small, 0).Wide(width).High(Sizes.SmallButton);
        m_rootWidget.Icon("Icon", setting.m_spriteName, SignSize);
        m_rootWidget.Text("Name", setting.m_titleName, TextStyle.Small).Grow();
        m_rootWidget.Clickable().OnClick.Add(() => clicked(Name));
    }

    public string Name { get; }

    public bool IsSelected
    {
        // The ground is the only place where the choice is kept, so giving the row another ground
        // also changes this answer.
        get => m_rootWidget.Ground == Ground.Chosen;
        set => m_rootWidget.Ground = value ? Ground.Chosen : Ground.Row;
    }
}
