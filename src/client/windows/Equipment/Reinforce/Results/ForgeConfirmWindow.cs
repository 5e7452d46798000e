/*
 * Lays out a dialog with a question, a grid of materials, a fee and the buttons No and Yes. A
 * derived window calls Show to fill the grid and store the callback, then sets the fee. Yes closes
 * the dialog and runs the callback, while No only closes it.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Asks before materials are used up: what goes, and what it costs.</summary>
public abstract class ForgeConfirmWindow : WindowView
{
    private const int Columns = 6, MostHeight = 220;

    private readonly ScrollColumn _scroll;
    private readonly Flow m_grid;
    private Action? onClickedYes;

    protected ForgeConfirmWindow(Node root, string question) : base(root.Dialog("glyph_anvil", ButtonKind.Plain))
    {
        m_message = Window.Body.Paragraph("Message", question, TextStyle.Button).Aligned(Pivot.Centre);
        _scroll = Window.Body.ScrollColumn("Materials");
        m_grid = _scroll.Content.Grid(Columns, "Grid");
        m_moneyInfo = new(Window.Body);
        Button no = Window.Footer.Button("BtnNo", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        no.OnClick.Add(OnClickedNo);
        Window.Footer.Button("BtnYes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes).OnClick.Add(OnClickedYes);
        // The focus starts on No, so confirming without a look uses up nothing.
        Window.Focus.First = no.Node;
    }

    protected Label m_message { get; }

    protected ReinforceConfirmMoneyInfo m_moneyInfo { get; }

    public void OnClickedYes()
    {
        // The window is given up before the callback runs, so the callback must not count on it.
        Scene.Destroy(Node);
        onClickedYes?.Invoke();
    }

    public void OnClickedNo() => Scene.Destroy(Node);

    protected void Show(IReadOnlyCollection<RepairData> materialItems, Action onExecuteCallback)
    {
        onClickedYes = onExecuteCallback;
        // Icons are added to what the grid already holds, so a second call would list the
        // materials twice.
        foreach (RepairData entry in materialItems)
        {
            var icon = new EquipThumbnail(m_grid, Sizes.Slot);
            icon.setIcon(entry.m_itemDataSet, isDressUp: false, thumbnailDownload: false);
            icon.setItemQuantity(entry.m_useNum);
        }

        // Rounds up to whole rows: 7 materials give (7 + 5) / 6 = 2. The height grows by row up to
        // MostHeight, and the column scrolls beyond it.
        int lines = (materialItems.Count + Columns - 1) / Columns;
        _scroll.High(Math.Min(lines * (Sizes.Slot + Sizes.Small) + Sizes.Wide, MostHeight));
        _scroll.ToTop();
    }
}
