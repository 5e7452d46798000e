namespace yxMobile;

/// <summary>The tabs of the emote frame.</summary>
public sealed class EmoteTabWindow : ArrowTabWindow
{
    /// <summary>In the order of the tabs.</summary>
    public required EmoteIconWindow[] m_tabWindows { get; init; }

    /// <summary>After a change by the arrows or by the frame; not after a touch on a tab.</summary>
    public Action? m_changeTabAction { get; set; }

    private EmoteIconWindow Active => m_tabWindows[m_activeTabIdx];

    public void Init() => InitTabButtons();

    public void ChangeTabWindow(LeftLogEmoteFlame2.EmoteTabType type)
    {
        if (Array.FindIndex(m_tabWindows, page => page.m_TabType == type) is >= 0 and int index)
        {
            ChangeTabWindow(index);
        }
    }

    public void ChangeTabWindow(int idx)
    {
        ChangeTab(idx);
        m_changeTabAction?.Invoke();
    }

    public void MoveTab(int move)
    {
        int next = Math.Clamp(m_activeTabIdx + move, 0, m_tabWindows.Length - 1);
        if (next != m_activeTabIdx)
        {
            ChangeTabWindow(next);
        }
    }

    public void MoveRight() => MoveTab(1);

    public void MoveLeft() => MoveTab(-1);

    public EmoteIcon? GetSelectEmoteIcon() => Active.m_SelectEmoteIcon;

    public void InitFocus() => Active.InitFocus();
}
