/*
 * Builds a dialog with a title, a close button and a column of choices that its owner adds one by
 * one with AddChoice. BackButton gets no handler here, so the owner has to attach one.
 */
namespace yxMobile;

/// <summary>The first page of the storage windows: what the player can do here, one below the other.</summary>
public sealed class StorageTopMenu : FadingView
{
    private const int Width = 400, ChoiceWidth = 320;

    private readonly Label _title;

    public StorageTopMenu(Node window, string title, string sign) : base(window.Add("TopMenu").Dialog(sign, ButtonKind.Plain, Width))
    {
        _title = Window.Header.Text("Title", title, TextStyle.Title);
        BackButton = Window.Footer.Button("Back", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
    }

    public Button BackButton { get; }

    public string Title
    {
        set => _title.Text = value;
    }

    public Button AddChoice(string name, string text, string icon, Action chosen)
    {
        Button choice = Window.Body.Button(name, text, icon: icon).Wide(ChoiceWidth).Aligned(Pivot.Centre);
        // The test is made at the click, so a choice pressed during a fade does nothing.
        choice.OnClick.Add(() =>
        {
            if (IsFullyShown)
            {
                chosen();
            }
        });
        return choice;
    }
}
