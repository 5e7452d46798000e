/*
 * Keeps the tabs of one row and the number of the chosen one; each added tab repaints the row, and
 * a changed number repaints it before OnChange runs.
 */
namespace Kit;

/// <summary>Tabs in a row: the chosen one turns to paper.</summary>
public sealed class TabBar : Behaviour
{
    private readonly List<TabHead> _tabs = [];

    public Callbacks OnChange { get; } = new();

    public int Count => _tabs.Count;

    public int Chosen
    {
        get;
        set
        {
            // Without tabs the upper bound is 0, as Clamp throws when it lies below the lower.
            value = Math.Clamp(value, 0, Math.Max(0, _tabs.Count - 1));
            if (field != value)
            {
                field = value;
                Show();
                OnChange.Run();
            }
        }
    }

    public TabHead this[int index] => _tabs[index];

    internal void Add(TabHead tab)
    {
        _tabs.Add(tab);
        Show();
    }

    private void Show()
    {
        for (int i = 0; i < _tabs.Count; i++)
        {
            _tabs[i].Show(i == Chosen);
        }
    }
}
