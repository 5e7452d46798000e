namespace yxMobile;

/// <summary>The extra values that reinforcement has given an item, and the classes that may wear it.</summary>
public sealed class ReinforceAdditionalWindow
{
    private readonly Flow _panel;

    public ReinforceAdditionalWindow(Flow room)
    {
        _panel = room.Column("Extras");
        IsShown = false;
    }

    public bool IsShown
    {
        get => _panel.Node.Active;
        set => _panel.SetShown(value);
    }

    public void Init(ItemDataSet item) => NotBuilt.Yet();

    public void ClearParameterWidget() => _panel.Clear();
}
