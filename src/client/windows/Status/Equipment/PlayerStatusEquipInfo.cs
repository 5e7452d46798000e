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

    public void setDetail(ItemDataSet item, Node popupRoot)
    {
        if ((DetailDialog ??= StorageItemDetail.Create(popupRoot)) is not { } detail)
        {
            return;
        }
        detail.Init(item, bResetDetail: true, isFreeCount: false);
        detail.m_popupRoot = popupRoot;
        detail.ItemStepped = isNext => (isNext ? _right : _left)?.Invoke();
        disp = true;
        detail.Fade(fadeIn: true);
        ZQUIKeyNavigation.SetFocusFindChild(detail.Node);
    }

    /// <param name="closed">Runs when the keys close the detail.</param>
    public void TakeKeys(MultiKeyInput keys, Action closed)
    {
        if (DetailDialog is not { IsOpenPotential: false, isOpenAdditionalParam: false } detail)
        {
            return;
        }
        if (detail.IsOpenSkillInfoWindow)
        {
            if (keys.repeatCheckKey(DisplayKeyCode.KEY_SELECT) || keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR))
            {
                detail.CloseSkillInfoWindow();
            }
        }
        else if (keys.repeatCheckKey(DisplayKeyCode.KEY_SELECT) && detail.IsEnableCheckBox && detail.IsEnableMove)
        {
            detail.OnClickedCheckBox();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR))
        {
            detail.FadeOut();
            closed();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_NORTH))
        {
            detail.TapSkillButton();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_R2))
        {
            detail.TapDetail2Button();
        }
        else if (keys.oneCheckKey(DisplayKeyCode.PAD_L2))
        {
            detail.OnClickPotential();
        }
    }
}
