namespace yxMobile;

/// <summary>On a button of the side menu: while the keys are there, no character is meant, so the delete button goes.</summary>
public sealed class CharaSelMenuButton : Component
{
    public required CharacterSelectControl m_csControl { get; init; }

    public void OnFocusNavigate(bool isFocus)
    {
        if (isFocus && EventCamera.Scheme == Scheme.Controller)
        {
            m_csControl.ShowDeleteButton(false);
        }
    }

    protected override void Created() => Node.Steered().onFocusNavigate = OnFocusNavigate;
}
