namespace yxMobile;

/// <summary>The detail of an own item over the equipment tab. Its arrows step through the slots.</summary>
public sealed class PlayerStatusEquipInfo
{
    private Action? _left, _right;

    public StorageItemDetail? DetailDialog { get; private set; }

    public bool disp
    {
        get => DetailDialog?.Node.Active == true;
        set => DetailDialog?.Node.Active = value;
    }

    public void setFlick(Action left, Action right) => (_left, _right) = (left, right);

    /// <param name="closed">Runs when the player closes the detail.</param>
    public void setDetail(ItemDataSet item, Node popupRoot, Action closed)
    {
        StorageItemDetail detail = DetailDialog ??= StorageItemDetail.Create(popupRoot);
        detail.Init(item, bResetDetail: true, isFreeCount: false);
        detail.ItemStepped = isNext => (isNext ? _right : _left)?.Invoke();
        detail.Dismissed = closed;
        detail.Fade(fadeIn: true);
    }

    /// <summary>The buttons of a pad that no control of the detail has.</summary>
    public void TakeKeys(MultiKeyInput keys) => DetailDialog?.TakeKeys(keys);
}
