namespace yxMobile;

/// <summary>The buttons of the pad beside the player's own buttons.</summary>
public sealed partial class MainScreenShowPadIconController : Behaviour
{
    public void SetShowPadIcon(int mode) => NotBuilt.Yet();
}
