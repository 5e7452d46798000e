/*
 * Lays out the page of details and acts for the item whose id stands in itemId. Its buttons pass
 * that id to the window, which hands it on to its listener; using an item asks in a dialog first.
 * Turning the page only reports the index of the next row, and the page shows another item once
 * its properties are set anew. The choice for sale is kept in the list, and the check box here
 * mirrors it.
 */
namespace yxMobile;

/// <summary>The page with one item's details. A swipe or an arrow turns to the next item of the list.</summary>
public sealed class ItemInfoControl : BaseFrameBehaviour
{
    public const int PreviewWidth = 200;

    private const int PointSize = 40, PreviewHeight = 210, LastEntry = 3;

    private readonly ItemWindowControl m_itemWindowControl;
    private readonly Label m_itemName, m_checkBoxLabel;
    private readonly Sprite m_checkBox;
    private readonly Button m_useButtonObj, _left, _right;
    private readonly Flow _check;

    public ItemInfoControl(Flow page, ItemWindowControl window)
    {
        m_itemWindowControl = window;
        Flow head = page.Row("Head", Sizes.Base).Holding(Pivot.Left);
        head.Icon("Point", size: PointSize);
        m_itemName = head.Text("Name", style: TextStyle.Title).Grow();
        _left = head.IconButton("Left", "glyph_chevron-left");
        _right = head.IconButton("Right", "glyph_chevron-right");
        page.Line();
        Flow middle = page.Row("Middle", Sizes.Wide).Grow();
        ScrollColumn lines = middle.ScrollColumn("Values");
        lines.Content.Paragraph("Info");
        lines.Content.Paragraph("Comment", tone: Tone.Second);
        PreviewRoom = middle.Column("Preview").Wide(PreviewWidth).High(PreviewHeight);
        page.Gauge("Exp", Tones.Gauges.Exp);
        Flow buttons = page.Row("Buttons", Sizes.BetweenButtons).Holding(Pivot.Right);
        _check = buttons.Row("CheckBox", Sizes.Hair).On(Ground.Well).Padded(Sizes.Base, 0).High(Sizes.TouchLeast);
        m_checkBox = _check.Glyph("Mark", "glyph_check", Tone.Good);
        m_checkBoxLabel = _check.Text("Amount");
        AddButton(buttons, "Release", Texts.BAG_SEPARATE, window.OnClickCompRelease);
        AddButton(buttons, "Compose", Texts.BAG_COMPOSE, window.OnClickComp);
        AddButton(buttons, "Equip", Texts.MES_INDEX_SP_00765, window.OnClickEquip);
        m_useButtonObj = buttons.Button("Use", Texts.ITEM_USE, ButtonKind.Yes);

        _check.Clickable().OnClick.Add(OnClickCheckBox);
        m_useButtonObj.OnClick.Add(OnClickUse);
        _left.OnClick.Add(() => Turn(-1));
        _right.OnClick.Add(() => Turn(1));
        page.Node.Add<ZQTouchEvent>().receiveObject = page.Node;
    }

    /// <summary>The window lays the character's preview over it.</summary>
    public Flow PreviewRoom { get; }

    public long itemId { get; set; } = VrItemList.NoItem;

    public string itemName
    {
        get => m_itemName.Text;
        set => m_itemName.Text = value;
    }

    public bool isCheckBox
    {
        get => m_checkBox.Node.Active;
        set => m_checkBox.Node.Active = value;
    }

    public int checkBoxNum
    {
        set => m_checkBoxLabel.Text = $"x{value}";
    }

    public override bool CheckFocus() => !m_itemWindowControl.isPopupWindowOpen;

    public void OnClickUse()
    {
        // The id is tested first, so a page without an item doesn't report a missing one.
        if (itemId == VrItemList.NoItem || FindItem() is null)
        {
            return;
        }

        m_itemWindowControl.m_dialogWindow.open(status =>
        {
            // The item can go while the dialog is open, so it is looked up again. The lookup
            // stands before the test of the answer, so a loss is reported even when the player
            // declines.
            if (FindItem() is not null && status == DialogWindow.Status.ClickButtonLeft)
            {
                m_itemWindowControl.OnClickItemUse(itemId, isOpenDialog: true);
            }
        }, Texts.ITEM_USE_QUESTION.Replace("<ITEM_NAME>", itemName), Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002,
            defaultLeftButton: true, isLoading: false);
    }

    public void OnClickCheckBox()
    {
        if (FindItem() is not { } item)
        {
            return;
        }

        int held = ItemWindowControl.PiecesOf(item);
        // Clearing the mark, or choosing a single piece, needs no number. With 5 pieces and an
        // empty box the player is asked for 1 to 5, and the box stays empty until the answer
        // comes.
        if (isCheckBox || held < 2)
        {
            Check(!isCheckBox, 1);
        }
        else
        {
            m_itemWindowControl.AskNumber(held, number => Check(true, number));
        }
    }

    /// <summary>To the right is back, as with the pages of a book.</summary>
    public void OnSwipe(Vector2 way)
    {
        // A swipe obeys the arrows: hiding an arrow also blocks the swipe in that direction.
        if (way.X > 0 && _left.Node.Active)
        {
            Turn(-1);
        }
        else if (way.X < 0 && _right.Node.Active)
        {
            Turn(1);
        }
    }

    /// <summary>
    /// The ids 0 to 3 are the automatic entries. Negative ids pass this test, which is why Turn
    /// checks for them separately.
    /// </summary>
    private static bool IsItem(long id) => id is < 0 or > LastEntry;

    /// <summary>Goes round at both ends, and past the automatic entries.</summary>
    private void Turn(int by)
    {
        VrItemListControl list = m_itemWindowControl.m_vrItemListControl;
        int shown = list.getListIndex(itemId), count = list.listLength;
        // Adding the count before the remainder keeps the index from going negative: with 5 rows,
        // one back from row 0 gives -1 and then 4. The loop ends when it comes round to the shown
        // row. The test of shown stands first, so an item that isn't in the list ends it before
        // the remainder is taken, also with an empty list.
        for (int index = shown + by; shown >= 0 && (index = (index + count) % count) != shown; index += by)
        {
            if (list.getItemId(index) >= 0 && IsItem(list.getItemId(index)))
            {
                m_itemWindowControl.OnFlickNextPage(index);
                return;
            }
        }
    }

    private void Check(bool check, int number)
    {
        isCheckBox = check;
        checkBoxNum = number;
        // The totals for the sale come from the list, so a change of the box alone would not reach
        // them.
        m_itemWindowControl.m_vrItemListControl.setCheckBoxFlag(itemId, check, number);
    }

    /// <summary>
    /// Besides returning null, a failed lookup tells the owner through notFoundItemError, so
    /// callers need only stop.
    /// </summary>
    private ItemDataSet? FindItem()
    {
        ItemDataSet? item = Game.findItemDataSet(itemId);
        if (item is null)
        {
            m_itemWindowControl.notFoundItemError();
        }

        return item;
    }

    private Button AddButton(Flow buttons, string name, string text, Action<long> click)
    {
        Button button = buttons.Button(name, text);
        button.OnClick.Add(() =>
        {
            // The id is read at the click, not when the button is built, so one button serves each
            // item that the page shows in turn.
            if (itemId != VrItemList.NoItem)
            {
                click(itemId);
            }
        });
        return button;
    }
}
