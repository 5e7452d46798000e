/*
 * Shows the dialog for the own profile, with a text field and a group of purposes. It stores
 * nothing itself: SetUp fills it and passes texts and choices to the listener, while OnSave and
 * OnCancel let the window that opened it save or close.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the own character shows to those who search: a few words and a purpose.</summary>
public sealed class SearchCharacterWindowDialogEdit : WindowView
{
    public const string Path = "Search/SearchCharacterWindowDialogEdit";

    private const int Width = 620, LongestMessage = 40, Columns = 2;

    private readonly TextInput m_inputNameFilter;
    private readonly Flow _types;

    private SearchCharacterWindowDialogEdit(Node root) : base(root.Dialog("glyph_account", ButtonKind.Plain, Width))
    {
        Window.Body.Text("Title", Texts.SEARCH_MY_PROFILE, TextStyle.Title, Tone.Title).Aligned(Pivot.Centre);
        m_inputNameFilter = Window.Body.Row("MessageRow").TextField("Message", Texts.SEARCH_WRITE_MESSAGE, LongestMessage);
        _types = Window.Body.Grid(Columns, "Types", Sizes.Base);
        Button cancel = Window.Footer.Button("Cancel", Texts.HINT_BACK).Cancels();
        cancel.OnClick.Add(() => OnCancel.Run());
        Window.Footer.Button("Save", Texts.GUILD_SAVE, ButtonKind.Yes).OnClick.Add(() => OnSave.Run());
        // The focus begins on the cancel button, not on the one that saves.
        Window.Focus.First = cancel.Node;
    }

    /// <summary>After the listener has got the text.</summary>
    public Callbacks OnSave { get; } = new();

    public Callbacks OnCancel { get; } = new();

    public string Message
    {
        // Set without a notice, so that a text coming from the logic is not reported back as
        // input.
        set => m_inputNameFilter.Set(value, notify: false);
    }

    /// <param name="flagName">The purpose that is chosen now.</param>
    public void SetUp(IEnumerable<string> types, string message, string flagName, SearchCharacterWindow.IEventListener listener)
    {
        Message = message;
        m_inputNameFilter.OnSubmit.Add(() => listener.OnInputTextResult(m_inputNameFilter.Value));
        // SetUp has to run before others add their own steps to OnSave, so that the listener has
        // the current text when the profile is saved, even if it was never submitted in the field.
        OnSave.Add(() => listener.OnInputTextResult(m_inputNameFilter.Value));
        foreach (SearchCharacterTypeFilterSelection type in SearchCharacterTypeFilterSelection.AddAll(_types, types, listener.OnSelectedSearchJobNameEdit))
        {
            // Turns on the purpose with the given name and leaves the others as they are.
            type.IsSelected |= type.Name == flagName;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SearchCharacterWindowDialogEdit(root)));
}
