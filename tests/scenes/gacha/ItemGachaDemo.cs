using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Scenes.Shops;
using Server;
using yxMobile;
using static yxMobile.DressUpGachaControl;

namespace Scenes.Gacha;

/// <summary>The window of the item gachas, from the menu on: the odds, a prize on the own character, a free play, eleven at once, and a prize for the stars.</summary>
public sealed class ItemGachaDemo : ShopPlay
{
    private static DressUpGachaControl Window => Playthrough.Find<DressUpGachaControl>()!;

    protected override void Steps()
    {
        Act("the menu", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Kx: 7000)));
            Play.OpenMenu();
            Play.ClickEntry(0x40000);
        });
        Act("the gacha", () =>
        {
            Play.ClickEntry(MenuIds.DressUpGacha);
            Await(Mode.TOP);
            Play.Run(3);
        });
        Act("the line-up", () =>
        {
            Click("Left");
            Click("Left");
            Play.Run(2);
        });
        Act("the odds", () =>
        {
            Click("PageDown");
            Click("Probability");
        });
        Act("the first play is free", () =>
        {
            Press(KeyCode.Escape);
            Click("PageDown");
            Click("Play");
        });
        Act("on its way", () =>
        {
            ClickText("Play");
            Play.Run(0.2);
        });
        Act("a star", () => Await(Mode.PLAY_RESULT_PRODUCTION));
        Act("the prize", () =>
        {
            Play.Click(Playthrough.At(640, 600));
            Await(Mode.PLAY_RESULT);
        });
        Act("about it", () => Click("Item 001"));
        Act("back at the first page", () =>
        {
            Press(KeyCode.Escape);
            Click("BackButton");
            Play.Run(2);
        });
        Act("the other gachas", () =>
        {
            Play.OnServer(static me =>
            {
                GachaAccount account = me.Roster.State<GachaAccount>();
                GachaKind dusk = GachaKind.Find(Server.GachaType.DressUp, "1002")!;
                account.AddFreePlays(dusk, -account.Tickets);
                account.Of(dusk).SilverStars = 8;
            });
            Click("GachaList");
        });
        Act("one for less money", () =>
        {
            ClickText("Normal");
            ClickText("Dusk Wardrobe");
            Await(Mode.TOP);
            Play.Run(2);
        });
        Act("ten at once", () => Click("PlayBulk"));
        Act("three stars", () =>
        {
            ClickText("Play");
            Await(Mode.PLAY_RESULT_PRODUCTION);
        });
        Act("ten prizes, and a bonus", () =>
        {
            Play.Click(Playthrough.At(640, 600));
            Await(Mode.PLAY_RESULT);
        });
        Act("the prizes for stars", () =>
        {
            ClickText("OK");
            Click("GetBonus");
        });
        Act("one is chosen", () => Click("Prize 001"));
        Act("sure?", () => Click("Receive"));
        Act("the bonus", () =>
        {
            ClickText("Take it");
            Await(Mode.BONUS_RESULT);
        });
        Act("back to the menu", () =>
        {
            Click("BackButton");
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("the window is closed", static () => Window is null);
    }

    private void Await(Mode mode)
    {
        Play.Until(() => Window?.m_mode == mode, 20);
        Play.Run(0.5);
    }
}
