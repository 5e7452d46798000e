namespace Server;

/// <summary>Cuts all connections.</summary>
public sealed class DropCommand : IChatCommand
{
    public string Usage => "!drop";

    public Words Help => new("接続を切る", "breaks the connection", "中斷連線");

    public bool Run(Character me, string argument)
    {
        me.Zone.World.Faults.DropSockets();
        return true;
    }
}
