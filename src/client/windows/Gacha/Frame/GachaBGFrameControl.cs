namespace yxMobile;

/// <summary>The window's ground: dark while a play is shown, with marks where more can be scrolled to.</summary>
public sealed class GachaBGFrameControl : BaseFrameBehaviour
{
    private const float Top = 0.009f, End = 0.99f;

    public Widget? m_mask;

    /// <summary>Above the content, and below it.</summary>
    public Node?[] m_scrollCursor = [null, null];
    public ScrollBar? m_scrollBar;

    /// <summary>How many pages want it dark.</summary>
    private int m_maskCount;

    public void AddDispMask() => m_maskCount++;

    public void ReleaseDispMask() => m_maskCount = Math.Max(m_maskCount - 1, 0);

    public void SetDispMask(bool shown) => m_mask?.Node.Active = shown;

    public void OnMoveScrollBar()
    {
        float value = m_scrollBar?.Value ?? 0;
        ZQUITools.SetObjActive(m_scrollCursor[0], value > Top);
        ZQUITools.SetObjActive(m_scrollCursor[1], value < End);
    }

    public override bool CheckFocus() => true;

    protected override void Started()
    {
        SetDispMask(m_maskCount > 0);
        m_scrollBar?.OnChange.Add(this, OnMoveScrollBar);
    }

    protected override void Frame()
    {
        if (m_mask is { } mask && mask.Node.Active != m_maskCount > 0)
        {
            SetDispMask(m_maskCount > 0);
        }
    }
}
