/*
 * Adds gacha points, free plays and Kx to the player who types the command, then sends the new
 * points and badges so that the client shows them at once. Each call adds again to what is there.
 */
namespace Server;

/// <summary>Gives what pays for plays.</summary>
public sealed class DrawsCommand : IChatCommand
{
    private const int Kx = 10_000, GachaPoints = 500, FreePlays = 10;

    public string Usage => "!draws";

    public Words Help => new("ガチャを引くためのお金とチケットをもらう", "gives you mini KX, gacha points and tickets for gachas", "獲得抽轉蛋用的迷你KX、點數與票券");

    public bool Run(Character me, string argument)
    {
        GachaAccount account = me.Roster.State<GachaAccount>();
        account.Points += GachaPoints;
        // All gachas but the lotteries share one purse, so one of them stands for all. Without
        // DistinctBy, three such gachas would bring 30 plays instead of 10.
        foreach (GachaKind kind in GachaKind.All.DistinctBy(static kind => kind.IsLottery ? kind.Id : ""))
        {
            account.AddFreePlays(kind, FreePlays);
        }
        me.Belongings.Grant(new Goods(Kx: Kx));
        account.TellPoints(me.Player!);
        me.Player!.World.Feature<Gachas>().TellBadges(me.Player!);
        me.Player!.Inform(new("ガチャのじゅんびができた。", "You are ready to draw.", "準備好抽轉蛋了。"));
        return true;
    }
}
