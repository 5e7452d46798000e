/*
 * Builds a window with a title, a close button, a list and, if asked for, a button below the list,
 * and opens and closes it in step with the button it belongs to. Create makes it closed. The owner
 * adds handlers to the click lists, calls Open, and fills the rows with CreateList, whose
 * callbacks get the row's node. FrameView holds two of these and passes FrameControl's handlers on
 * to them.
 */
namespace ScreenShot;

/// <summary>A list that a button opens beside the picture. All lists of the photo mode are made here.</summary>
public sealed class ScreenShotListButton : Behaviour
{
    /// <summary>From row to row.</summary>
    public const int ITEM_SIZE = 70;

    /// <summary>
    /// RowWidth is what the margins and 20 more units leave: 340 - 2 * 18 - 20 = 284.
    /// </summary>
    private const int Width = 340, Height = 500, Head = 56, Foot = 72, RowWidth = Width - 2 * Inside - 20, Inside = 18, AboveButtons = 20;
    private const int WindowAt = 212;

    private readonly Node m_window;
    private readonly Button m_open, m_close, m_delete;
    private readonly ZQUIVrWrapContent m_vrWrapContent;
    private readonly Label m_listTitle, m_empty;
    private readonly Label? m_buttonLabel;

    private ScreenShotListButton(Button open, Node window, string title, string delete)
    {
        (m_open, m_window) = (open, window);
        m_buttonLabel = open.Node.GetBelow<Label>(true);
        window.Panel(AboveButtons);
        window.Add(new DepthStep { By = AboveButtons });
        window.InkPanel(Width, Height);
        int top = Height / 2;
        m_listTitle = window.Text("Title", title, TextStyle.Title, Tones.OnInk.Title, Inside - Width / 2, top - Head / 2, Pivot.Left).Within(Width - Head - 2 * Inside);
        m_close = window.IconButton("Close", "glyph_close", ButtonKind.Plain, Width / 2 - Head / 2 - Sizes.Hair, top - Head / 2 - Sizes.Hair);
        m_close.Cancels();
        m_delete = window.TextButton("Delete", delete, ButtonKind.Danger, 0, Foot / 2 - top, Width - 2 * Inside, height: Sizes.TouchLeast);
        // Without a text the button is only hidden, not left out, so OnClickDelete can take
        // handlers in either case.
        m_delete.Node.Active = delete.Length > 0;
        // Without the delete button the foot shrinks from 72 to the margin of 18, and the rows
        // gain 54 units.
        int foot = delete.Length > 0 ? Foot : Inside, rows = Height - Head - foot - 2 * Sizes.Small;
        // The list's middle lies midway between head and foot: (72 - 56) / 2 = 8 units above the
        // window's middle, or 19 below it without the delete button.
        m_vrWrapContent = window.List<ZQUIVrWrapContent>("List", -Sizes.Small, (foot - Head) / 2f, RowWidth, rows);
        m_vrWrapContent.OnInitializeItem = m_vrWrapContent.DefOnInitializeItem;
        m_empty = window.Paragraph("Empty", Texts.PHOTO_LIST_EMPTY, TextStyle.Body, Tones.OnInk.Second, 0, Sizes.Group, RowWidth);
        window.Active = false;
    }

    /// <summary>Runs with the row that was clicked or that is to be filled.</summary>
    public delegate void ItemCallback(Node row);

    public Callbacks OnClickOpen => m_open.OnClick;

    public Callbacks OnClickClose => m_close.OnClick;

    public Callbacks OnClickDelete => m_delete.OnClick;

    /// <param name="view">Stands in the middle of the safe area.</param>
    /// <param name="delete">What the button below the list says; empty for none.</param>
    public static ScreenShotListButton Create(Node view, Button open, string title, string delete = "")
    {
        Node place = view.Add($"{open.Name}List");
        var left = place.Widget();
        left.Pivot = Pivot.Left;
        left.Left = new(view, 0, 0);
        // The window is placed by its middle, so half its width is added: 212 + 170 = 382 puts its
        // left edge at 212.
        return place.Add(new ScreenShotListButton(open, place.Add("Window", WindowAt + Width / 2), title, delete));
    }

    /// <summary>
    /// Ties the buttons straight to the window. FrameControl does without this: its own handlers
    /// reach Open and Close through the view.
    /// </summary>
    [Spare]
    public void Init()
    {
        OnClickOpen.Add(Open);
        OnClickClose.Add(Close);
        OnClickDelete.Add(Close);
    }

    /// <param name="onClick">May be null, as the other one.</param>
    /// <param name="rowName">The rows' nodes get this name and their number.</param>
    public void CreateList(int count, ItemCallback? onClick, ItemCallback? onUpdate, string rowName = "ss_")
    {
        m_empty.Node.Active = count == 0;
        m_vrWrapContent.Fill(count, ITEM_SIZE, row =>
        {
            row.Name = rowName + row.Name;
            SSVrItem item = SSVrItem.Create(row, RowWidth);
            if (onUpdate is not null)
            {
                // The callback gets the row itself, from which it can read the item's index at the
                // moment of the call.
                item.onUpdateItem.Add(this, () => onUpdate(row));
            }
            if (onClick is not null)
            {
                item.onClickItem.Add(this, () => onClick(row));
            }
        });
    }

    public void SwitchButton(bool toOn) => PhotoButtons.SwitchButton(m_open, toOn);

    public void Open()
    {
        SwitchButton(true);
        m_window.Active = true;
    }

    public void Close()
    {
        SwitchButton(false);
        m_window.Active = false;
    }

    [Spare]
    public void SetLabel(string text)
    {
        // The button may carry no label; then only the title changes.
        m_buttonLabel?.Text = text;
        m_listTitle.Text = text;
    }
}
