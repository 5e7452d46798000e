namespace Server;

/// <summary>Gives or takes the right of a game master. The client learns of rights only when it enters a zone, so it enters anew.</summary>
public sealed class GmCommand : IChatCommand
{
    public string Usage => "!gm";

    public Words Help => new("GM の権限を切りかえる", "switches the GM right on or off", "開啟或關閉GM權限");

    public bool Run(Character me, string argument)
    {
        me.IsGameMaster = !me.IsGameMaster;
        me.TravelTo(me.Zone, new(me.Position, me.Angle));
        return true;
    }
}
