namespace Server;

/// <summary>Gives money, and some of every item that the character lacks.</summary>
public sealed class RichCommand : IChatCommand
{
    public const int OfEachStack = 20;

    private const int Korb = 1_000_000, PaidKorb = 50_000, Kx = 100_000;

    public string Usage => "!rich";

    public Words Help => new("お金とすべてのアイテムをもらう", "gives you money and some of every item", "獲得金錢與每種道具");

    public bool Run(Character me, string argument)
    {
        var goods = new Goods(Korb, Kx)
        {
            PaidKorb = PaidKorb,
            Items = [.. Catalogue.All.Select(kind => (kind, Math.Max(0, Math.Min(kind.Stack, OfEachStack) - me.Bag.CountOf(kind))))],
        };
        me.Player!.Inform(me.Belongings.Grant(goods)
            ? new("お金とアイテムを手に入れた。", "Your purse and your bag are well filled.", "錢包和背包都裝滿了。")
            : new("これ以上は持てない。", "You cannot carry that much.", "拿不下這麼多了。"));
        return true;
    }
}
