namespace yxMobile;

/// <summary>Shows short notices.</summary>
public sealed partial class OneSecMessageKeeper
{
    public void add(string t, int r, int g, int b) => NotBuilt.Yet();
}
