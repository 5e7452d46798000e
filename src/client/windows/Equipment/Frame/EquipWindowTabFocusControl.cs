namespace yxMobile;

/// <summary>Tab, or a pad's left trigger, takes the keys from one part of an equipment window to the next. Arrow keys cross the borders as well.</summary>
public sealed class EquipWindowTabFocusControl(EquipWindowControlBase controlBase) : TabFocusControl
{
    /// <summary>The parts: slots, fitting items, buttons below the values, tabs of the values, character.</summary>
    public const int TAB_IDX_TOP = 0, TAB_IDX_SELECT = 1, TAB_IDX_TOP_STATUS_BUTTON_MENU = 10, TAB_IDX_TOP_STATUS_TAB_WINDOW = 11,
        TAB_IDX_CHARA_RENDER_WINDOW = 100;

    /// <summary>It leads back in the window.</summary>
    protected override bool IsLeftByKey => false;

    /// <summary>Enlarged, the character covers the other parts.</summary>
    public override bool CheckFocus() => controlBase.charaRenderWindow is not { IsZoomed: true } && controlBase.CheckFocus();

    /// <param name="part">Parts are stepped through in the order in which they were added.</param>
    public void Add(int tabId, Node part, bool isStartSelected = false)
    {
        TabFocusItem item = part.Add(new TabFocusItem { m_control = this, tabId = tabId, isStartSelected = isStartSelected });
        item.m_onChangeEvent = on =>
        {
            if (on && !HasKeys(item))
            {
                EventCamera.Scheme = Scheme.Controller;
                ZQUIKeyNavigation.SetFocusFindChild(part);
            }
        };
        m_items = [.. m_items, item];
    }

    protected override void ChangeTabId(int id) => controlBase.modeFocus = id switch
    {
        TAB_IDX_TOP => EquipWindowControlBase.ModeFocus.Top,
        TAB_IDX_SELECT => EquipWindowControlBase.ModeFocus.Select,
        TAB_IDX_TOP_STATUS_BUTTON_MENU or TAB_IDX_TOP_STATUS_TAB_WINDOW => EquipWindowControlBase.ModeFocus.Info,
        _ => controlBase.modeFocus,
    };

    protected override void Frame()
    {
        if (Array.Find(m_items, HasKeys) is { isOn: false } entered)
        {
            SelectItem(entered);
        }
        base.Frame();
    }

    private static bool HasKeys(TabFocusItem item) => EventCamera.NavTarget is { } at && at.Live() && at.IsBelow(item.Node);
}
