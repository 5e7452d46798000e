/*
 * Builds a row of labelled switches that behave as a group. AddAll makes them and links them
 * through one shared variable, chosen, which each switch's change handler reads and updates.
 */
namespace yxMobile;

/// <summary>A purpose that one can choose. Of a group always one is on.</summary>
public sealed class SearchCharacterTypeFilterSelection
{
    private readonly Toggle m_toggle;

    private SearchCharacterTypeFilterSelection(Flow row, string name)
    {
        Name = name;
        Flow pair = row.Row($"Type{row.Node.Children.Count}", Sizes.Small);
        m_toggle = pair.Switch("Switch");
        // A tap on the label only turns the switch on, so tapping the chosen one changes nothing.
        pair.Text("Label", name).Touch().Node.Add(new Listener { OnClick = () => m_toggle.Value = true });
    }

    public string Name { get; }

    public bool IsSelected
    {
        get => m_toggle.Value;
        set => m_toggle.Value = value;
    }

    /// <param name="selected">Hears which one was turned on.</param>
    public static IReadOnlyList<SearchCharacterTypeFilterSelection> AddAll(Flow row, IEnumerable<string> names, Action<string> selected)
    {
        SearchCharacterTypeFilterSelection[] all = [.. names.Select(name => new SearchCharacterTypeFilterSelection(row, name))];
        SearchCharacterTypeFilterSelection? chosen = null;
        foreach (SearchCharacterTypeFilterSelection one in all)
        {
            one.m_toggle.OnChange.Add(() =>
            {
                // The second condition keeps a switch that is turned back on below from being
                // reported again.
                if (one.IsSelected && chosen != one)
                {
                    SearchCharacterTypeFilterSelection? before = chosen;
                    // Has to change before the old one is turned off; otherwise the old one's
                    // handler would still find itself chosen and turn itself on again.
                    chosen = one;
                    before?.IsSelected = false;
                    selected(one.Name);
                }
                else if (!one.IsSelected && chosen == one)
                {
                    one.IsSelected = true; // only another one turns it off
                }
            });
        }

        return all;
    }
}
