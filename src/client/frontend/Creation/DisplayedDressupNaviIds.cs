namespace yxMobile;

/// <summary>Who has seen the guide to garments.</summary>
public sealed partial class DisplayedDressupNaviIds
{
    public void initialize() => NotBuilt.Yet();

    /// <summary>The guidance for dress-up items may still show for this character.</summary>
    public bool isDisplayEnable(int characterId) => NotBuilt.Yet<bool>();

    public void setCharacterIds(int characterId) => NotBuilt.Yet();
}
