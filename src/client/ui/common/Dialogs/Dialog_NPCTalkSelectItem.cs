/*
 * Holds the label and the action of one answer row; a click before SetAction does nothing.
 */
namespace yxMobile;

/// <summary>One answer in a list.</summary>
public sealed class Dialog_NPCTalkSelectItem : Behaviour
{
    private Action? _action;

    public required Label Title { get; init; }

    public void SetTitle(string text) => Title.Text = FormatTextCodeToUICode.ConvertToUICode(text);

    public void SetAction(Action callback) => _action = callback;

    internal void Click() => _action?.Invoke();
}
