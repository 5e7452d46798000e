namespace yxMobile;

/// <summary>A window with a title, a way back, money and counts. Its template sets the parts that it has.</summary>
public class WindowBase_1 : Behaviour
{
    private static readonly string[] s_moneyIcons = ["ICO_MONEY_KORB", "ICO_MONEY_MINIKX", "ICO_MONEY_DRAGON"];

    public Action? BackAction;

    /// <summary>After the window is gone.</summary>
    public Action? FinishAction;

    private bool _closing;

    public Button? BackButton { get; init; }
    public Button? CloseButton { get; init; }
    public Label? Money { get; init; }
    public Label? MoneyUnit { get; init; }
    public Sprite? MoneyIcon { get; init; }
    public Label? ItemCount { get; init; }

    /// <summary>Null for a window that is there at once.</summary>
    public Tween? Tweener { get; init; }

    public virtual void onStart()
    {
        BackButton?.OnClick.Add(this, () => BackAction?.Invoke());
        CloseButton?.OnClick.Add(this, Close);
    }

    /// <summary>A second call does nothing. Derived windows call this first: closing their layer may destroy them at once.</summary>
    public virtual void Close()
    {
        if (_closing)
        {
            return;
        }
        _closing = true;
        Node.Name += " (closing)"; // who opens the next one in this frame must not find this
        if (Tweener.Live() && IsOn)
        {
            Tweener.OnFinished.Set(Vanish);
            Tweener.Play(false);
        }
        else if (Node.GetBelow<WindowMotion>() is { } opening)
        {
            opening.Close(Vanish);
        }
        else
        {
            Vanish();
        }
    }

    [Spare]
    public void SetBackBtnActive(bool active) => ZQUITools.SetObjActive(BackButton, active);

    [Spare]
    public void SetFocus(Node obj)
    {
        if (Node.Get<FocusScope>() is { } focus)
        {
            focus.First = obj;
        }
    }

    public void SetMoney(long money) => ZQUITools.SetLabel(Money, UIUtility.GetNumberInsertCommma(money));

    public void SetMoneyUnit(string unit) => ZQUITools.SetLabel(MoneyUnit, unit);

    /// <param name="index">0 korb, 1 mini-kx, 2 dragon medals.</param>
    [Spare]
    public void SetMoneyUnitIcon(int index) =>
        ZQUITools.SetSpriteNameSafe(MoneyIcon, index >= 0 && index < s_moneyIcons.Length ? s_moneyIcons[index] : "", true);

    /// <returns>False for money without an icon: the caller then sets unit and icon itself.</returns>
    public bool SetMoneyCurrencyType(UIUtility.CurrencyType type)
    {
        if (UIUtility.GetCurrencyInfo(type) is not { spriteName.Length: > 0 } info)
        {
            return false;
        }
        ZQUITools.SetSpriteNameSafe(MoneyIcon, info.spriteName, true);
        SetMoneyUnit(Util.getGameMessage(info.suffix));
        return true;
    }

    [Spare]
    public void SetItemCnt(int now, int max) => ZQUITools.SetLabel(ItemCount, $"{now,3}/{max,3}");

    protected override void Started()
    {
        onStart();
    }

    private void Vanish()
    {
        Scene.Destroy(Node);
        FinishAction?.Invoke();
    }
}
