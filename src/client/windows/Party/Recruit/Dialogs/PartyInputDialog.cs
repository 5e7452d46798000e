/*
 * Asks for one line of text and hands it to a callback. The template builds the dialog, then Show
 * fills in the message, the field and the label of the yes button. Show adds its handlers anew, so
 * call it once for each dialog: after a second call, one press would run both callbacks.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question that is answered with a line of text: a password, or a name to look for.</summary>
public sealed class PartyInputDialog : WindowView
{
    public const string Path = "Party/PartyInputDialog";

    private const int MostLetters = 20;

    private readonly Label _message;
    private readonly TextInput _field;
    private readonly Button _yes;

    private PartyInputDialog(Node root) : base(root.Dialog("glyph_pencil", ButtonKind.Yes))
    {
        _message = Window.Body.Paragraph("Message");
        _field = Window.Body.TextField("Field", "", MostLetters);
        Window.Footer.Button("No", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(() => Scene.Destroy(root));
        _yes = Window.Footer.Button("Yes", "", ButtonKind.Yes);
    }

    public void Show(string message, string text, string yes, Action<string> onYes)
    {
        _message.Text = message;
        _field.Set(text, notify: false);
        _field.IsSelected = true;
        _yes.Node.GetBelow<Label>(true)!.Text = yes;
        _yes.OnClick.Add(() =>
        {
            // The dialog is taken down before the callback runs, so the callback can open the next
            // window.
            Scene.Destroy(Node);
            onYes(_field.Value);
        });
        // Submitting the field runs the button's own handlers, which keeps one path for both.
        _field.OnSubmit.Add(() => _yes.OnClick.Run());
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyInputDialog(root)));
}
