using Scenes.Menu;
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Gacha;

/// <summary>From the banner in the menu to where the prizes wait: one draw watched, ten skipped.</summary>
public sealed class BoxGachaDemo : ShopPlay
{
    /// <summary>Keys do not reach the list and the footer yet.</summary>
    protected override bool IsMeant(string fault) => fault.Contains("no key leads to", StringComparison.Ordinal) || base.IsMeant(fault);

    protected override void Steps()
    {
        Act("the banner in the menu", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Kx: 2500)));
            Play.Until(() => Play.Game.m_menuGachaBannerInfo is not null, 10);
            Play.OpenMenu();
            AwaitButton("GachaBanner");
            Play.Run(1);
        });
        Act("the boxes", () =>
        {
            Click("GachaBanner");
            Await(Gacha2WindowController.State.Top);
            Play.Run(1);
        });
        Act("the notes come first", () => Click(Buttons("Draw")[0]));
        Act("sure?", () =>
        {
            Click("Dismiss");
            AwaitButton("Yes");
        });
        Act("paid", () =>
        {
            Click("Yes");
            Await(Gacha2WindowController.State.Play);
            Play.Run(0.7);
        });
        Act("a blow", () => Play.Run(0.6));
        Act("a chest flies out", () => Play.Run(0.7));
        Act("it can be opened", () => AwaitButton("Continue"));
        Act("the chest", () =>
        {
            Click("Continue");
            Play.Run(0.3);
        });
        Act("the prize", () => AwaitButton("CloseResult"));
        Act("back at the box", () =>
        {
            Click("CloseResult");
            Await(Gacha2WindowController.State.Top);
            Play.Run(0.5);
        });
        Check("one draw was paid, and one prize waits", () => OnServer == (2400, 99, 1));
        Act("ten at once", () =>
        {
            Click(Buttons("Draw")[2]);
            Click("Yes");
            Await(Gacha2WindowController.State.Play);
            Play.Run(2.6);
        });
        Act("skipped", () =>
        {
            Click("Skip");
            Click("Continue");
            Play.Run(2.5);
        });
        Act("all open", () => Click("SkipChests"));
        Act("where the prizes wait", () =>
        {
            Click("ToPrizes");
            AwaitButton("Dismiss");
        });
        Act("one of each is chosen", () =>
        {
            Click("Dismiss");
            Play.Run(0.5);
            Choose();
        });
    }

    /// <summary>The player's KX, what is left in the box, and the prizes that wait.</summary>
    private (long Kx, int Left, int Waiting) OnServer => Play.OnServer(static me =>
    {
        PrizeBox box = me.Roster.State<BoxShelf>().Find("lantern")!;
        return (me.Belongings.Points.Kx, box.Left, box.Waiting.Sum(static item => item.Count));
    });

    private static Node[] Buttons(string name) => [.. Shown(UiRoot.Current!.Node).Where(node => node.Name == name && node.Get<Button>() is not null)];

    /// <summary>Ticks the first prize, and one piece of it where there are several.</summary>
    private void Choose()
    {
        Click(Buttons("Check")[^1]);
        if (Find("BtnYes") is not null)
        {
            Click("BtnYes");
        }
    }

    private void Await(Gacha2WindowController.State state)
    {
        Play.Until(() => Play.Game.m_gacha2Window.m_gacha2Window?.CurrentState == state, 20);
        Play.Run(0.3);
    }
}
