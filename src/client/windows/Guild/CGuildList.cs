namespace yxMobile;

/// <summary>The guilds of the player.</summary>
public sealed partial class CGuildList
{
    public void cleanup() => NotBuilt.Yet();
}
