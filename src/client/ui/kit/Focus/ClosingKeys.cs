namespace Kit;

/// <summary>Escape, and the way back on a pad, click their node while its window lies on top and nothing in it wanted the key.</summary>
public sealed class ClosingKeys : DisplayKeyBehaviour
{
    public ClosingKeys() => m_displayKeyCode = DisplayKeyCode.KEY_CLEAR;

    /// <summary>After everything that stands in the window.</summary>
    protected override int StepOrder => 1000;

    protected override void CheckKey()
    {
        if (IsReady && Node.GetAbove<FocusScope>() is { IsTop: true } && m_mkeyInput.oneCheckBack())
        {
            Node.Tell(nameof(ITouched.OnClick));
        }
    }
}
