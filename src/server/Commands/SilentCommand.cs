namespace Server;

/// <summary>The world takes everything and says nothing.</summary>
public sealed class SilentCommand : IChatCommand
{
    public string Usage => "!silent";

    public Words Help => new("サーバーが答えなくなる", "the server stops answering", "伺服器停止回應");

    public bool Run(Character me, string argument)
    {
        me.Zone.World.Faults.Silent = true;
        return true;
    }
}
