/*
 * Sends a player into the tower: the price list, a refusal for lack of money, a paid entry and one
 * cleared floor. TowerVisits counts the entries and TowerClimb holds floor and kills, both on the
 * server, where the checks read them.
 */
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Social;

/// <summary>A player asks at the tower, looks at the prices and goes in.</summary>
public sealed class TowerDemo : ShopPlay
{
    protected override void Steps()
    {
        Act("the tower", () =>
        {
            Play.OnServer(static me => me.State<TowerVisits>().Count = 2);
            Visit<TowerEnterWindowControl>("tower-enter");
            // The window can be there before its button can be clicked, so this waits for both.
            AwaitButton("Challenge");
        });
        Act("what it costs", () => Click("Challenge"));
        Act("each time", () => Click("List"));
        Act("too little money", () =>
        {
            Press(KeyCode.Escape);
            Play.OnServer(static me => me.Belongings.Spend(new(Korb: 480))); // the window does not know
            Click("Enter");
            Play.Run(0.5);
        });
        Act("back at its door", () => Click("Dismiss"));
        Act("inside", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 100)));
            Click("Challenge");
            Click("Enter");
            Play.Until(() => Play.Game.m_zoneId == 30 && Play.IsInWorld);
            Play.Run(1);
        });
        // The purse lost 480, gained 100 and paid one fee to end at 70; the refused try cost
        // nothing. The visits went from 2 to 3.
        Check("paid for one", () => Play.OnServer(static me => (me.Belongings.Korb, me.State<TowerVisits>().Count)) == (70, 3));
        Act("a floor is cleared", () =>
        {
            Play.OnServer(static me =>
            {
                for (int beaten = 0; beaten < TowerClimb.Beasts; beaten++)
                {
                    // Reports kills without a fight, one per beast the floor asks for. The last
                    // one must raise the floor to 2 and set the count back to 0.
                    me.Zone.World.Raise(feature => feature.Killed(me, me.Zone.All.OfType<Monster>().First()));
                }
            });
            Play.Run(1);
        });
        Check("on to the next", () => Play.OnServer(static me => (me.State<TowerClimb>().Floor, me.State<TowerClimb>().Beaten)) == (2, 0));
    }
}
