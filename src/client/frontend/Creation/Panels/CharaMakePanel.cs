namespace yxMobile;

/// <summary>One step of the creation screen.</summary>
public abstract class CharaMakePanel(Flow parent, string name)
{
    public bool disp
    {
        get => m_base.Node.Active;
        set => m_base.SetShown(value);
    }

    private protected Flow m_base { get; } = parent.Column(name).Grow();

    /// <summary>A button as wide as the panel.</summary>
    private protected Button WideButton(string name, string text, string icon, Action click, ButtonKind kind = ButtonKind.Plain, int height = Sizes.Button)
    {
        Button button = m_base.Row($"{name}Row").Button(name, text, kind, icon, height).Grow();
        button.OnClick.Add(click);
        return button;
    }
}
