namespace yxMobile;

/// <summary>Who has seen the guide to garments.</summary>
public sealed partial class DisplayedDressupNaviIds
{
    public void initialize() => NotBuilt.Yet();
}
