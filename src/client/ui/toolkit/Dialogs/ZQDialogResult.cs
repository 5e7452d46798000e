namespace yxMobile;

/// <summary>What the player answered to a dialog.</summary>
public sealed partial class ZQDialogResult : Behaviour
{
    public const int RESULT_YES = 1;
    public bool m_isOpen;
    public int m_result;

    public void SetMessage(string text) => NotBuilt.Yet();

    public void SetButtonLabel(int index, string text, bool defaultSelect) => NotBuilt.Yet();
}
