/*
 * Shows a text in the message box on its node and raises a flag on OK, which CFinderWindow polls
 * to close the layer.
 */
namespace yxMobile;

/// <summary>A notice that tells when the player has closed it.</summary>
public sealed class FinderMessageBox : Behaviour
{
    public bool m_isClose;

    private string m_message = "";

    public void SetMessage(string? s)
    {
        // Kept as well as shown, because Started initialises the box and shows the text again.
        m_message = s ?? "";
        Node.Get<MessageBox3>()?.Show(m_message);
    }

    public void tapOKButton() => m_isClose = true;

    protected override void Started()
    {
        MessageBox3 box = Node.Get<MessageBox3>()!;
        box.Init();
        box.Show(m_message);
        box.m_callback = tapOKButton;
    }
}
