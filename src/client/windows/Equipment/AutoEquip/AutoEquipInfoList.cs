namespace yxMobile;

/// <summary>Better items that the player may put on.</summary>
public sealed partial class AutoEquipInfoList
{
    public void clear() => NotBuilt.Yet();
}
