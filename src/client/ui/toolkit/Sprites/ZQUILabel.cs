namespace yxMobile;

/// <summary>A label that never gets smaller than wanted.</summary>
[Spare]
public sealed class ZQUILabel : Label
{
    public int m_minWidth = 2, m_minHeight = 2;

    public override int MinWidth => m_minWidth;

    public override int MinHeight => m_minHeight;
}
