/*
 * Shows a fixed explanation of the lock with a confirm button; the base class does the opening,
 * the waiting for a press and the closing.
 */
namespace yxMobile;

/// <summary>Tells what a lock does.</summary>
public sealed class ItemWindow_Dialog_ItemLock : ItemWindow_Dialog
{
    public ItemWindow_Dialog_ItemLock(Node root) : base(root.Dialog("glyph_lock", ButtonKind.Plain))
    {
        Window.Header.Text("Title", Texts.BAG_LOCKED, TextStyle.Button);
        Window.Body.Paragraph("Text", Texts.BAG_LOCK_HELP).Aligned(Pivot.Centre);
        AddCloseButton(Texts.MES_INDEX_COMMON_CONFIRM_STR, ButtonKind.Yes);
    }
}
