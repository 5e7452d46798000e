namespace yxMobile;

/// <summary>The treasure box before the player.</summary>
public sealed partial class CTreasureInfo
{
    public void init() => NotBuilt.Yet();
}
