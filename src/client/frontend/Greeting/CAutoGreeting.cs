namespace yxMobile;

/// <summary>Covers the way into a zone.</summary>
public sealed partial class CAutoGreeting
{
    public void deleteObject() => NotBuilt.Yet();
}
