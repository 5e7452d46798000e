/*
 * Lists in one scrolling column the extra values of an item and then the classes that may wear it.
 * Init only appends, so ClearParameterWidget has to empty the column before another item is
 * listed. Visibility is separate from content: the column starts hidden, and setting IsShown
 * neither fills nor clears it.
 */
namespace yxMobile;

/// <summary>The extra values that reinforcement has given an item, and the classes that may wear it.</summary>
public sealed class ReinforceAdditionalWindow
{
    private readonly ScrollColumn _panel;

    public ReinforceAdditionalWindow(Flow room)
    {
        _panel = room.ScrollColumn("ExtraValues", Sizes.Hair);
        IsShown = false;
    }

    public bool IsShown
    {
        get => _panel.Node.Active;
        set
        {
            _panel.SetShown(value);
            // Runs on each set to true, even if the column is already shown, so the player starts
            // at the first title.
            if (value)
            {
                _panel.ToTop();
            }
        }
    }

    public void Init(ItemDataSet item)
    {
        AddTitle(Texts.MES_INDEX_REINFORCE_ADD_EFFECT);
        foreach (ItemDataSet.DispEquipReinforceExtParam extra in item.m_dispEquipReinforceExtParam)
        {
            AddParamWidget(extra.m_type, extra.m_value);
        }

        // Tests the item's own list, not the rows added above.
        if (item.m_dispEquipReinforceExtParam.Count == 0)
        {
            _panel.Content.Text("None", Texts.MES_INDEX_COMMON_NOTHING_STR, TextStyle.Small);
        }

        AddTitle(Texts.MES_INDEX_SP_00723);
        List<string> classes = [];
        item.getLimitClassStrList(classes, item.nEquipLimitClassBit, oneSize: 1);
        classes.ForEach(AddClassWidget);
        _panel.ToTop();
    }

    public void ClearParameterWidget() => _panel.Content.Clear();

    private void AddTitle(string title) => _panel.Content.Text("Title", title, TextStyle.Small, Tone.Title);

    /// <summary>Values that this client does not know have no name, and do not show.</summary>
    private void AddParamWidget(string paramType, int value)
    {
        // A null or empty name skips the whole row, value included.
        if (ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(paramType, excludeStatus: false) is { Length: > 0 } name)
        {
            Flow line = _panel.Content.Row(paramType, Sizes.Small);
            line.Text("Name", name, TextStyle.Small).Grow();
            // The plus is fixed text: 5 shows as "+5".
            line.Text("Value", $"+{value}", TextStyle.Small, Tone.Good);
        }
    }

    private void AddClassWidget(string className) => _panel.Content.Text("Class", className, TextStyle.Small);
}
