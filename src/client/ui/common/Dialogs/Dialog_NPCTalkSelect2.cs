/*
 * Shows a titled list of answers at the right edge. AddItemData only collects them; SetupItem
 * turns the collection into rows, each with a Dialog_NPCTalkSelectItem that carries its action. A
 * click runs through the item to Choose, which lets it pass only while the dialog has the focus.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Any number of answers to somebody who talks, with a title. Add them all, then call <see cref="SetupItem"/>.</summary>
public sealed class Dialog_NPCTalkSelect2 : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalkSelect2";

    private const int Width = 460, Most = 6, RowStep = Sizes.ShortRow + Sizes.RowGap, Margin = 60;

    private readonly List<(string Text, Action Act)> _items = [];

    public required ScrollColumn Rows { get; init; }

    public static Dialog_NPCTalkSelect2 CreateWindow(bool once = false) => Open<Dialog_NPCTalkSelect2>(Path, once: once);

    public void AddItemData(string _str, Action _act) => _items.Add((_str, _act));

    public void SetTitle(string _str)
    {
        m_messageLabel.Text = FormatTextCodeToUICode.ConvertToUICode(_str);
        // Judged by the text as given: an empty title hides its label.
        m_messageLabel.SetShown(_str.Length > 0);
    }

    public void SetupItem()
    {
        // The old rows go first, so a second call rebuilds the list from all items collected so
        // far instead of doubling it.
        Rows.Content.Clear();
        // Up to six answers get their full height. With seven or more the height stays at six and
        // a half rows, and the half row shows that the list goes on.
        Rows.High((_items.Count > Most ? Most * RowStep + RowStep / 2 : _items.Count * RowStep) + Sizes.Small);
        Node? first = null;
        foreach ((string text, Action act) in _items)
        {
            Flow row = Rows.Content.Row("Answer").On(Ground.Row).High(Sizes.ShortRow);
            Dialog_NPCTalkSelectItem item = row.Node.Add(new Dialog_NPCTalkSelectItem { Title = row.Text("Label").Grow() });
            item.SetTitle(text);
            item.SetAction(() => Choose(act));
            row.Node.Add<ZQUIVrDragScrollView>();
            row.Clickable().OnClick.Add(item.Click);
            first ??= row.Node;
        }
        Rows.ToTop();
        // Known only once the rows exist; null when there are no items.
        Node.Get<FocusScope>()!.First = first;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        Flow sheet = root.Corner(Pivot.Right, Margin).Column("Window").On(Ground.Ink).Wide(Width);
        Label title = sheet.Paragraph("Title", style: TextStyle.Button, tone: Tone.Title);
        root.Add<FocusScope>();
        root.Add(new Dialog_NPCTalkSelect2 { Rows = sheet.ScrollColumn("Items", Sizes.RowGap), m_messageLabel = title });
    });

    /// <summary>
    /// The action has to close the dialog itself. Once it has, CheckFocus is false and further
    /// clicks do nothing.
    /// </summary>
    private void Choose(Action act)
    {
        if (CheckFocus())
        {
            act();
        }
    }
}
