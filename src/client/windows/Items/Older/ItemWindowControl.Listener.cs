/*
 * Makes the window the listener of its own controls and passes each call on unchanged. The
 * controls need to know only the window, and the owner can be set or replaced later, since the
 * property is read at each call.
 */
namespace yxMobile;

/// <summary>What the player does goes on to the owner. Without one nothing happens.</summary>
public sealed partial class ItemWindowControl : CItemSimpleWindow.ItemSimpleClickListener
{
    /// <summary>
    /// Only the window can read it. SendSale looks at it too and sends nothing without an owner.
    /// </summary>
    public CItemSimpleWindow.ItemSimpleClickListener? listener { private get; set; }

    public void OnClickBack() => listener?.OnClickBack();

    public void OnClickClose() => listener?.OnClickClose();

    public void OnClickList(long itemNo) => listener?.OnClickList(itemNo);

    public void OnClickRegist(long itemId, Node? parent) => listener?.OnClickRegist(itemId, parent);

    public void OnClickItemUse(long itemId, bool isOpenDialog) => listener?.OnClickItemUse(itemId, isOpenDialog);

    public void OnClickEquip(long itemId) => listener?.OnClickEquip(itemId);

    public void OnClickComp(long itemId) => listener?.OnClickComp(itemId);

    public void OnClickCompRelease(long itemId) => listener?.OnClickCompRelease(itemId);

    public void OnClickRegistFinished(int switchNo, int no, int registId) => listener?.OnClickRegistFinished(switchNo, no, registId);

    /// <summary>
    /// Answers the dialog that SendSale opens after the request.
    /// </summary>
    public void OnSellFinished(DialogWindow.Status status) => listener?.OnSellFinished(status);

    public void OnClickLock(long itemId, bool check) => listener?.OnClickLock(itemId, check);

    public void OnClickGmDel(long itemId, string name) => listener?.OnClickGmDel(itemId, name);

    public void OnFlickNextPage(int index) => listener?.OnFlickNextPage(index);

    /// <summary>
    /// Called when an item on the page of details or in the selection can't be found any more.
    /// </summary>
    public void notFoundItemError() => listener?.notFoundItemError();
}
