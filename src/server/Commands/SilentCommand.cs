namespace Server;

/// <summary>The world takes everything from the player and says nothing, until another connection is made.</summary>
public sealed class SilentCommand : IChatCommand
{
    public string Usage => "!silent";

    public Words Help => new("サーバーが答えなくなる", "the server stops answering", "伺服器停止回應");

    public bool Run(Character me, string argument)
    {
        me.Player!.Line?.Faults.Silent = true;
        return true;
    }
}
