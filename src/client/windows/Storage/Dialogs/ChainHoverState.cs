namespace yxMobile;

/// <summary>On a button: shows other nodes while the button is hovered.</summary>
[Spare]
public sealed class ChainHoverState : Behaviour
{
    private Button? _button;

    public required Node[] m_chainObjects { get; init; }

    protected override void Started()
    {
        _button = Node.Get<Button>();
        if (_button is null)
        {
            Scene.Destroy(this);
        }
    }

    protected override void Frame()
    {
        foreach (Node chained in m_chainObjects)
        {
            chained.Active = _button?.State == ButtonState.Hover;
        }
    }
}
