using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Any number of answers to somebody who talks, with a title. Add them all, then call <see cref="SetupItem"/>.</summary>
public sealed class Dialog_NPCTalkSelect2 : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalkSelect2";

    private const int Width = 480, RowGap = 8, Most = 6, Above = 76, Below = 20, MiddleY = 80;

    private readonly List<(string Text, Action Act)> _items = [];

    public required Node Sheet { get; init; }

    public static Dialog_NPCTalkSelect2 CreateWindow(bool once = false) => Open<Dialog_NPCTalkSelect2>(Path, once: once);

    public void AddItemData(string _str, Action _act) => _items.Add((_str, _act));

    public void SetTitle(string _str) => m_messageLabel.Text = FormatTextCodeToUICode.ConvertToUICode(_str);

    public void SetupItem()
    {
        int rows = Math.Min(_items.Count, Most), step = Sizes.ShortRow + RowGap, height = Above + rows * step + Below;
        Sheet.Get<Widget>()!.SetSize(Width, height);
        Sheet.Child("Shadow")!.Get<Widget>()!.SetSize(Width, height);
        m_messageLabel.Node.LocalPosition = new(0, height / 2f - Above / 2f, 0);
        Scene.DestroyNow(Sheet.Child("Items"));
        ZQUIVrWrapContent list = Sheet.List<ZQUIVrWrapContent>("Items", 0, (Below - Above) / 2f, Width - 2 * Sizes.WindowInside - 16, rows * step);
        list.Fill(_items.Count, step, MakeRow, (row, item) =>
        {
            Dialog_NPCTalkSelectItem view = row.Get<Dialog_NPCTalkSelectItem>()!;
            view.SetTitle(_items[item].Text);
            view.SetAction(() => Choose(item));
        });
        Node.Get<FocusScope>()!.First = list.Node.Children.Count > 0 ? list.Node.Children[0] : null;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        Node sheet = root.Add("Window", 0, MiddleY);
        sheet.InkPanel(Width, Above + Below);
        sheet.Add<WindowMotion>();
        root.Add<FocusScope>();
        root.Add(new Dialog_NPCTalkSelect2 { Sheet = sheet, m_messageLabel = sheet.Text("Title", "", TextStyle.Button, Tones.OnInk.Title) });
    });

    private static void MakeRow(Node row)
    {
        const int RowWidth = Width - 2 * Sizes.WindowInside - 16;
        Sprite ground = row.Sprite("row", 2);
        ground.Pivot = Pivot.Top;
        ground.SetSize(RowWidth, Sizes.ShortRow);
        ground.Touch();
        Label text = row.Text("Label", "", TextStyle.Strong, Tones.OnInk.Main, 0, -Sizes.ShortRow / 2f, depth: 3).Within(RowWidth - 2 * Sizes.Wide);
        text.Align = Align.Centre;
        Dialog_NPCTalkSelectItem item = row.Add(new Dialog_NPCTalkSelectItem { Title = text });
        row.Add(new Listener { OnClick = item.Click });
    }

    private void Choose(int item)
    {
        if (CheckFocus())
        {
            _items[item].Act();
        }
    }
}
