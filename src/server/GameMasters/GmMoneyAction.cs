namespace Server;

/// <summary>A game master says how much money they have. The menu level, which comes as a text, is kept by the client.</summary>
public sealed class GmMoneyAction : IActionWithText
{
    private const int SetMoney = 64;

    public int Group => 0x10010001;

    public void Do(Character me, int action, long number, long item, string text)
    {
        if (!me.IsGameMaster || action != SetMoney || item is < 0 or > Belongings.MostMoney)
        {
            return;
        }
        long more = item - me.Belongings.Korb;
        if (more >= 0)
        {
            me.Belongings.Grant(new Goods(Korb: more));
        }
        else
        {
            me.Belongings.Spend(new Goods(Korb: -more));
        }
    }
}
