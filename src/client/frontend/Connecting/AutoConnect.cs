namespace yxMobile;

/// <summary>Connects to the game server, and again when the connection breaks.</summary>
public sealed partial class AutoConnect
{
    public void cleanup() => NotBuilt.Yet();
}
