/*
 * Holds the number of the chosen tab and repaints all tabs when it changes or a tab is added.
 */
namespace Kit;

/// <summary>Tabs in a row: the chosen one turns to paper.</summary>
public sealed class TabBar : Behaviour
{
    private readonly List<(Sprite Ground, Label Text)> _tabs = [];

    public Callbacks OnChange { get; } = new();

    public int Count => _tabs.Count;

    public int Chosen
    {
        get;
        set
        {
            // Without tabs the upper bound would be -1 and Clamp would throw; Max keeps it at 0.
            value = Math.Clamp(value, 0, Math.Max(0, _tabs.Count - 1));
            if (field != value)
            {
                field = value;
                Show();
                OnChange.Run();
            }
        }
    }

    internal void Add(Sprite ground, Label text)
    {
        _tabs.Add((ground, text));
        // Number 0 is the default, so the first tab looks chosen without OnChange having run.
        Show();
    }

    private void Show()
    {
        for (int i = 0; i < _tabs.Count; i++)
        {
            bool chosen = i == Chosen;
            _tabs[i].Ground.SpriteName = chosen ? "row_chosen" : "";
            _tabs[i].Text.Colour = chosen ? Tones.OnPaper.Main : Tones.OnInk.Second;
        }
    }
}
