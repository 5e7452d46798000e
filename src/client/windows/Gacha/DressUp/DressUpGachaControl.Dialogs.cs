/*
 * Opens the message windows for the rest of the window and reads their answers. Ask and Show build
 * on the Open that puts a text in, while the other Open shows a window from a template of its own;
 * both pass the result through Animated for the dimmer and the opening movement. Callers have to
 * expect null instead of a dialog.
 */
namespace yxMobile;

/// <summary>Questions and notices over the pages.</summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>Depths over the window.</summary>
    private const int BonusSelection = 650, AboutPrize = 700, AboveAll = 800;

    // Places of the two answers in a question
    private const int NoButton = 0, YesButton = 1;

    /// <summary>
    /// A node without a ZQDialogResult counts as a no.
    /// </summary>
    private static bool IsYes(Node dialog) => dialog.Get<ZQDialogResult>() is { Result: ZQDialogResult.ResultCode.Yes };

    /// <summary>Keys begin at the way back.</summary>
    /// <param name="answer">Gets the dialog.</param>
    private ZQDialogResult? Ask(string text, string yes, string no, Action<Node> answer, int depth = Sizes.WindowDepth)
    {
        ZQDialogResult? question = Open(m_popupRoot, ZQDialogResult.QuestionPath, text, answer, depth);
        question?.SetButtonLabel(YesButton, yes, defaultSelect: false);
        question?.SetButtonLabel(NoButton, no, defaultSelect: true);
        return question;
    }

    /// <inheritdoc cref="Ask"/>
    private void Show(Node parent, string text, string ok, Action<Node> answer) =>
        Open(parent, ZQDialogResult.Path, text, answer, Sizes.WindowDepth)?.SetButtonLabel(0, ok, defaultSelect: true);

    /// <summary>One more answer is added where such a window is open already.</summary>
    private Node? Open(string path, int depth, Action<Node> answer) =>
        Animated(ZQUITools.OpenDialog(m_popupRoot, Template.Find(path), depth, this, answer));

    private ZQDialogResult? Open(Node parent, string path, string text, Action<Node> answer, int depth)
    {
        Node? dialog = Animated(ZQUITools.OpenDialog(parent, Template.Find(path), depth, this, answer, once: false));
        ZQDialogResult? result = dialog?.Get<ZQDialogResult>();
        result?.SetMessage(FormatTextCodeToUICode.ConvertToUICode(text));
        return result;
    }

    private static Node? Animated(Node? dialog)
    {
        ZQUITools.SetDimmerColor(dialog);
        ZQUITools.AddOpenDialogScaleTween(dialog);
        return dialog;
    }

    /// <summary>
    /// Puts values into the places named in angle brackets: with NAME and Hat, the mark NAME
    /// becomes Hat. Case counts, a name that is not in the message changes nothing, and the values
    /// go in one after another, so a later mark is also replaced inside an earlier value.
    /// </summary>
    internal static string Say(string message, params ReadOnlySpan<(string Name, string Value)> values)
    {
        string text = message;
        foreach ((string name, string value) in values)
        {
            text = text.Replace($"<{name}>", value);
        }
        return text;
    }
}
