/*
 * Adds one line of text to the message dialog and writes it only when the base class has really
 * opened the dialog.
 */
namespace yxMobile;

/// <summary>The same with a line about slots.</summary>
public sealed class ResultMessageDialogController : MessageDialogController
{
    private readonly Label m_slotMessage;

    public ResultMessageDialogController(Node window, string name = "Result") : base(window, name) =>
        m_slotMessage = Window.Body.Text("SlotMessage", style: TextStyle.Number, tone: Tone.Good).Aligned(Pivot.Centre);

    /// <param name="slotMes">Empty for no such line.</param>
    public void OpenDialog(string message, string slotMes, string buttonString, bool isCommunicate, Action? callback)
    {
        // TryOpen returns false while a message is open; its slot line then stays, so it still
        // belongs to the message above it.
        if (TryOpen(message, buttonString, isCommunicate, callback))
        {
            m_slotMessage.SetShown(slotMes.Length > 0);
            m_slotMessage.Text = slotMes;
        }
    }
}
