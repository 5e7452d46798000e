namespace yxMobile;

/// <summary>One item.</summary>
public sealed partial class ItemDataSet
{
    public int nBrokenRate;
}
