namespace yxMobile;

/// <summary>The base of a window's view. Its constructor builds the content, so that handlers can name the view's own methods.</summary>
public abstract class WindowView(WindowFrame window) : BaseFrameBehaviour
{
    public WindowFrame Window { get; } = window;

    public override bool CheckFocus() => IsOn && Window.Focus.IsTop;
}
