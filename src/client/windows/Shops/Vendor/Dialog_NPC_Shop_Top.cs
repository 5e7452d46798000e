/*
 * Builds a small menu on the left in which the player picks a trade, and runs the action tied to
 * the picked row. Register stores the builder under Path when the module is initialised, and
 * CreateWindow opens the window from that template. Rows gather in m_ItemDatas and reach the list
 * only in SetupItem, so that call has to come after the last AddItemData.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks whether to buy or to sell. Add the choices, then call <see cref="SetupItem"/>.</summary>
public sealed class Dialog_NPC_Shop_Top : WindowBase_1
{
    public const string Path = "Shop/Dialog_NPC_Shop_Top_New";

    private const int Margin = 10, Width = 360, Most = 6;

    private readonly Label m_title;
    private readonly ItemList<ItemData> m_Grid;
    private readonly List<ItemData> m_ItemDatas = [];

    private Dialog_NPC_Shop_Top(Node root)
    {
        root.Panel();
        Flow sheet = root.Corner(Pivot.Left, Margin).Column("Window").On(Ground.Ink).Wide(Width);
        Flow head = sheet.Row("Head").Holding(Pivot.Left);
        head.Icon("Sign", "sign_money", Sizes.SmallButton);
        m_title = head.Text("Title", style: TextStyle.Title, tone: Tone.Title).Grow();
        CloseButton = head.IconButton("CloseButton", "glyph_close", size: Sizes.SmallButton).Cancels();
        m_Grid = sheet.List<ItemData>("Choices", BuildRow, Sizes.ShortRow);
        // A pick only runs the choice's action and leaves the window open; closing it is up to the
        // opener.
        m_Grid.Picked += static choice => choice._act();
        root.Add<FocusScope>();
        root.Add<RefusalSound>();
    }

    /// <returns>Null while there is no interface.</returns>
    public static Dialog_NPC_Shop_Top? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<Dialog_NPC_Shop_Top>();

    public void SetTitle(bool isDragonMedal) => m_title.Text = isDragonMedal ? Texts.SHOP_TRADE : Texts.SHOP_TITLE;

    public void AddItemData(string text, Action callback) => m_ItemDatas.Add(new(text, callback));

    public void SetupItem()
    {
        // The height grows with the choices up to Most: three choices give three rows' height,
        // eight give six.
        m_Grid.High(Math.Min(m_ItemDatas.Count, Most) * (Sizes.ShortRow + Sizes.RowGap) + Sizes.Small);
        m_Grid.Show(m_ItemDatas);
        // Looked up after Show has handed over the choices; stays null when no row can take the
        // focus.
        Node.Get<FocusScope>()!.First = m_Grid.Rows.Node.GetBelow<ZQUIKeyNavigation>()?.Node;
    }

    public void SetFinishAction(Action action) => FinishAction = action;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Dialog_NPC_Shop_Top(root)));

    private static Action<ItemData> BuildRow(Flow row)
    {
        Label text = row.Text("Text").Grow();
        return choice => text.Text = choice._str;
    }

    /// <summary>One line of the menu.</summary>
    public sealed record ItemData(string _str, Action _act);
}
