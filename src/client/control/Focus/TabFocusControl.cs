namespace yxMobile;

/// <summary>Lets the menu-group keys move the key focus from one region of a screen to the next, and off the screen again.</summary>
/// <remarks>
/// It only decides which region's <see cref="ZQUIKeyNavigation"/> nodes are on; they do the rest. Pages of a window are a
/// <see cref="TabBar"/>.
/// </remarks>
public class TabFocusControl : BaseFrameBehaviour
{
    public const int ChatLogTabId = 6;

    /// <summary>Stepping past an end wraps around; else it leaves the strip.</summary>
    public bool m_loop = true;

    /// <summary>In the order of stepping.</summary>
    public TabFocusItem[] m_items = [];

    private readonly MultiKeyInput m_mKeyInput = new();

    /// <summary>The key that clears takes the focus off the strip. False where it has another meaning.</summary>
    protected virtual bool IsLeftByKey => true;

    public bool isTabFocus => GetSelectItem() is not null;

    private int SelectedIndex => Array.FindIndex(m_items, static item => item.isOn);

    [Spare]
    public static bool IsPadAndChatLog() =>
        InputPoller.IsPadMode && Game.m_gameMenu.m_tabFocusControl?.IsFocus(ChatLogTabId) == true;

    [Spare]
    public bool IsFocus(int id) => GetSelectItem()?.tabId == id;

    public TabFocusItem? GetItem(int idx) => idx >= 0 && idx < m_items.Length ? m_items[idx] : null;

    public TabFocusItem? GetSelectItem() => GetItem(SelectedIndex);

    [Spare]
    public TabFocusItem? GetItemByTabID(int tabID) => Array.Find(m_items, item => item.tabId == tabID);

    public int GetStartSelectedTabIndex() => Array.FindIndex(m_items, static item => item.isStartSelected);

    public TabFocusItem? GetStartSelectedTab() => GetItem(GetStartSelectedTabIndex());

    /// <returns>The next usable tab; -1 past the end without <paramref name="loop"/>.</returns>
    public int GetNextIndex(int idx, bool loop) => Search(idx, step: 1, loop);

    public int GetPrevIndex(int idx, bool loop) => Search(idx, step: -1, loop);

    /// <returns>The index of the tab that is on now; -1 when the step has left the strip.</returns>
    public int NextTab() => MoveTo(SelectedIndex >= 0 ? GetNextIndex(SelectedIndex, m_loop)
        : GetStartSelectedTab() is { isActive: true } ? GetStartSelectedTabIndex()
        : GetNextIndex(m_items.Length - 1, loop: true));

    /// <summary>From no tab it goes to the one before the start tab.</summary>
    public int PrevTab() => MoveTo(SelectedIndex >= 0
        ? GetPrevIndex(SelectedIndex, m_loop)
        : GetPrevIndex(Math.Max(GetStartSelectedTabIndex(), 0), loop: true));

    /// <summary>The chat log first closes what it has open, and keeps the focus for that.</summary>
    public void ClearSelectTab()
    {
        foreach (TabFocusItem item in m_items)
        {
            if (item.tabId == ChatLogTabId && item.Node.Get<MainScreen_LeftLogChat>()?.CheckKeyCancel() == false)
            {
                return;
            }
            item.ClearTabFocus();
        }
        ChangeTabId(-1);
    }

    public void SelectItem(TabFocusItem item)
    {
        ClearSelectTab();
        item.isOn = true;
    }

    public void SelectItem(int tabID)
    {
        if (Array.Find(m_items, item => item.tabId == tabID && item.isActive) is { } usable)
        {
            SelectItem(usable);
        }
    }

    /// <summary>A tab was switched on or off.</summary>
    public virtual void ChangeItem(TabFocusItem item) => ChangeTabId(GetSelectItem()?.tabId ?? -1);

    /// <param name="id">Of the tab that is on now; -1 for none.</param>
    protected virtual void ChangeTabId(int id)
    {
    }

    protected override void Frame()
    {
        if (!CheckFocus())
        {
            return;
        }
        int? reached = m_mKeyInput.oneCheckKey(DisplayKeyCode.KEY_MENU_GROUP_L) ? PrevTab()
            : m_mKeyInput.oneCheckKey(DisplayKeyCode.KEY_MENU_GROUP) ? NextTab()
            : null;
        if (reached is not null)
        {
            ControlSounds.Play(reached < 0 ? CSEManager.JoyConSE.Cancel : CSEManager.JoyConSE.Select);
        }
        if (IsLeftByKey && isTabFocus && m_mKeyInput.oneCheckBack())
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cancel);
            ClearSelectTab();
        }
    }

    private int Search(int from, int step, bool loop)
    {
        for (int tried = 0, at = from + step; tried < m_items.Length; tried++, at += step)
        {
            at = loop ? (at + m_items.Length) % m_items.Length : at;
            if (GetItem(at) is not { isActive: false })
            {
                return GetItem(at) is null ? -1 : at;
            }
        }
        return -1;
    }

    private int MoveTo(int index)
    {
        if (index != SelectedIndex)
        {
            GetSelectItem()?.isOn = false;
            GetItem(index)?.isOn = true;
        }
        return index;
    }
}
