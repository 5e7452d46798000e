namespace yxMobile;

/// <summary>Opens the filter of a list, and shines while one is set.</summary>
public sealed class FilterButton
{
    private readonly Button _button;

    public FilterButton(Flow bar) => _button = bar.Button("Filter", Texts.BAG_FILTER, icon: "glyph_filter-variant", height: Sizes.SmallButton);

    /// <summary>Where the keys were when the window opened; null for a mouse or a finger.</summary>
    public Node? focusedObject { get; private set; }

    public Node Node => _button.Node;

    /// <summary>For a list with a sort bar, whose open choice it closes.</summary>
    public void Init(FilterWindowControl window, FilterWindowControl.FilterSetting setting, EquipSort equipSort)
    {
        UpdateState(setting);
        _button.OnClick.Set(() =>
        {
            focusedObject = EventCamera.Scheme == Scheme.Controller ? EventCamera.NavTarget : null;
            window.Open();
            equipSort.Close();
        });
        window.RegisterApplyCallBack(() => UpdateState(setting));
    }

    /// <param name="del">One more thing to do on a click.</param>
    [Spare]
    public void Init(FilterWindowControl window, FilterWindowControl.FilterSetting setting, Action? del)
    {
        UpdateState(setting);
        _button.OnClick.Add(window.Open);
        window.RegisterApplyCallBack(() => UpdateState(setting));
        if (del is not null)
        {
            _button.OnClick.Add(del);
        }
    }

    /// <summary>For lists that filter by category.</summary>
    [Spare]
    public void Init(ItemCategory.eCategoryType type, Action callback)
    {
        UpdateState(type);
        _button.OnClick.Set(callback);
    }

    public void UpdateState(FilterWindowControl.FilterSetting setting) => Shine(setting.IsSet);

    [Spare]
    public void UpdateState(ItemCategory.eCategoryType type) => Shine(type != ItemCategory.eCategoryType.ALL);

    private void Shine(bool isSet) => _button.Node.Get<ButtonSkin>()!.Kind = isSet ? ButtonKind.Reward : ButtonKind.Plain;
}
