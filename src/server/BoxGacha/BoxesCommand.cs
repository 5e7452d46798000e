/*
 * Refills the player's boxes and grants both PaidKorb and Kx, since a box takes its price from one
 * or the other.
 */
namespace Server;

/// <summary>Lets a player draw as often as they like.</summary>
public sealed class BoxesCommand : IChatCommand
{
    private const int Points = 50_000;

    public string Usage => "!boxes";

    public Words Help => new("ガチャの箱をいっぱいにしてポイントをもらう", "fills the gacha boxes again and gives you points to draw with", "補滿轉蛋箱並獲得抽取用的點數");

    public bool Run(Character me, string argument)
    {
        // Refill puts new PrizeBox objects in place, so an unconfirmed draw is gone, while waiting
        // prizes stay.
        me.Roster.State<BoxShelf>().Refill();
        me.Belongings.Points.PaidKorb += Points;
        me.Belongings.Grant(new Goods(Kx: Points));
        me.Player!.Inform(new("箱がいっぱいになった。", "The boxes are full again.", "箱子又補滿了。"));
        return true;
    }
}
