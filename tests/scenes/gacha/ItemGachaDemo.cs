/*
 * Plays the item gacha through its real window in one continuous session, with clicks and keys on
 * the client and money, stars and faults set on the server. The four parts called by Steps depend
 * on each other: the Kx granted in the first is spent in the second and fourth, and the stars set
 * in the second pay for the bonus in the third. Await ties the script to the window's mode, so
 * that a click comes only after the screen it needs. Checks compare the window's state with the
 * server's account.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Scenes.Shops;
using Server;
using yxMobile;
using static yxMobile.DressUpGachaControl;

namespace Scenes.Gacha;

/// <summary>The window of the item gachas: the odds, prizes tried on, plays, a prize for the stars, and what can go wrong.</summary>
public sealed class ItemGachaDemo : ShopPlay
{
    private const int More = 0x40000;

    /// <summary>
    /// Looked up anew at each use, and null while no gacha window is open; Await and the check for
    /// a closed window both rely on that null.
    /// </summary>
    private static DressUpGachaControl? Window => Playthrough.Find<DressUpGachaControl>();

    private static DressUpGachaTopControl Top => Playthrough.Find<DressUpGachaTopControl>()!;

    private static ItemGachaManager Gachas => Shared.Gachas;

    /// <summary>Its plays are cheaper, and ten are sold at once.</summary>
    private static GachaKind Dusk => GachaKind.Find(Server.GachaType.DressUp, "1002")!;

    /// <summary>
    /// Read from the server's own account rather than from the client's display, so the payment
    /// checks see what was really charged.
    /// </summary>
    private long Kx => Play.OnServer(static me => me.Belongings.Points.Kx);

    protected override void Steps()
    {
        LookAround();
        PlayForPrizes();
        ChooseBonus();
        GoWrong();
    }

    private void LookAround()
    {
        Act("the menu", () =>
        {
            // All later sums start from these 7000: ten plays bring them to 6000, and the single
            // play whose answer is lost to 5900.
            Play.OnServer(static me => me.Belongings.Grant(new(Kx: 7000)));
            Play.OpenMenu();
            Play.ClickEntry(More);
        });
        Act("the gacha", () =>
        {
            Play.ClickEntry(MenuIds.DressUpGacha);
            Await(Mode.TOP);
            Play.Run(3);
        });
        Act("the banner", () => Click("Left"));
        Check("its picture has come", static () => Top.Banner.Shown is { Width: > 1 });
        Act("a coat is tried on", () =>
        {
            Click("Left");
            ClickText("Elder Tree Coat");
            Play.Run(3);
        });
        // 212 has to be among the items that the manager lists for the own character's model, so
        // this tests the fitting itself and not just the mark on the tile.
        Check("the own character wears it", static () =>
            Gachas.getViewModelMineEquipPayItemIdList(ItemGachaManager.MineModelType.Prize, ItemGachaManager.GachaType.DRESSUP)!.Contains(212));
        Act("the whole line-up", () => Click("PrizeList"));
        Check("what is worn is marked there too", static () => Playthrough.Find<GachaPrizeElement>()!.Checked);
        Act("further down", () =>
        {
            Press(KeyCode.Escape);
            Click("PageDown");
            Play.Run(0.5);
        });
        Check("the page has moved", static () => Top.Parts!.m_scrollWidget.View.Vertical!.Value > 0.4f);
        Act("the odds", () => Click("Probability"));
    }

    private void PlayForPrizes()
    {
        Act("the first play is free", () =>
        {
            Press(KeyCode.Escape);
            Click("PageDown");
            Click("Play");
        });
        Act("a star", () =>
        {
            ClickText("Draw");
            Await(Mode.PLAY_RESULT_PRODUCTION);
        });
        Act("the prize", SkipStars);
        Act("about it", () => Click("Item 001"));
        Check("keys begin at what it is for", static () => EventCamera.NavTarget?.Name == "Receive");
        Act("as one would wear it", () =>
        {
            Click("ChangeView");
            Play.Run(2);
        });
        Act("the other gachas", () =>
        {
            Press(KeyCode.Escape);
            Play.OnServer(static me =>
            {
                // Takes away as many plays as there are tickets by adding their negative number,
                // so that the plays that follow cost Kx. The 8 stars bring the account close
                // enough to a bonus for ten plays to reach it.
                GachaAccount account = me.Roster.State<GachaAccount>();
                account.AddFreePlays(Dusk, -account.Tickets);
                account.Of(Dusk).SilverStars = 8;
            });
            Click("GachaList");
            ClickText("Normal");
        });
        Act("one for less money", () =>
        {
            ClickText("Dusk Wardrobe");
            Await(Mode.TOP);
            Play.Run(2);
        });
        Act("ten at once?", () => Click("PlayBulk"));
        Act("answered twice", () =>
        {
            // The dialog is kept in a variable because the first answer may already close it; the
            // second call then still reaches the same object, as a double click would.
            ZQDialogResult question = Playthrough.Find<ZQDialogResult>()!;
            question.OnClickYes(null);
            question.OnClickYes(null);
            Await(Mode.PLAY_RESULT_PRODUCTION);
        });
        Act("ten prizes, and the stars are full", SkipStars);
        // One payment for ten plays takes 7000 to 6000. Had the second answer been charged as
        // well, 5000 would be left.
        Check("it was paid once", () => Kx == 6000);
    }

    private void ChooseBonus()
    {
        Act("a weapon after another, and the bonuses between", () =>
        {
            ClickText("OK");
            Press(KeyCode.Escape);
            Await(Mode.PLAY_RESULT);
            Click("Left");
            Click("Left");
            ClickText("Silverleaf Rapier");
            Click("GetBonus");
            Press(KeyCode.Escape);
            ClickText("Stardust Wand");
        });
        // Counts the marked tiles among the prizes 109 and 107. Two would mean that the first
        // weapon kept its mark when the second was tried on, and none that the visit to the
        // bonuses lost the mark.
        Check("only the second is marked", static () =>
            Top.m_lineupView.m_prizeList.Rows.Node.Children.Select(static row => row.Get<GachaPrizeElement>()!).Where(static prize => prize.Checked)
                .Count(static prize => prize.m_id is 109 or 107) == 1);
        Act("prizes for stars", () => Click("GetBonus"));
        Act("about one", () => Click("Prize 001"));
        Act("sure?", () => Click("Receive"));
        Act("the window itself asks too", () =>
        {
            ClickText("Cancel");
            Click("GetBonus");
        });
        Act("not yet", () => Press(KeyCode.Escape));
        // The next step presses Return without pointing at anything, so it opens the bonuses again
        // only if the keys still rest on this button.
        Check("the keys are where they were", static () => EventCamera.Hovered?.Name == "GetBonus");
        Act("the bonus", () =>
        {
            Press(KeyCode.Return);
            ClickText("Take it");
            Await(Mode.BONUS_RESULT);
        });
        // At a cost of ten, the 1 that is left means that 11 were held before: the 8 set earlier
        // and those that the ten plays brought.
        Check("it costs ten stars", () => Play.OnServer(static me => me.Roster.State<GachaAccount>().Of(Dusk).SilverStars) == 1);
    }

    private void GoWrong()
    {
        Act("the answer to a play gets lost", () =>
        {
            // The server still books the play while it is silent, as the later check for 5900
            // shows; only the client is left without an answer, and so it stays in the waiting
            // mode.
            Play.World.Faults.Silent = true;
            Click("PlayOne");
            ClickText("Draw");
            Await(Mode.PLAY_REQUEST_WAIT);
        });
        Act("the menu leads on", () => Click("GachaList"));
        Act("and back to the gacha, not to the wait", () => Click("BackButton"));
        Check("it is there", static () => Top.IsOn);
        Act("nobody has to wait for it", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            // Answers are let through again only after the window has been left, so leaving it is
            // shown to work without one.
            Play.World.Faults.Silent = false;
        });
        Check("the window is closed", static () => Window is null);
        // One play costs 100, so 6000 becomes 5900 although the client never saw the result.
        Check("the play was paid", () => Kx == 5900);
        Act("too little money", () =>
        {
            // Gives away all but 30 Kx for nothing in return: of 5900 it takes 5870. One play
            // costs 100, so the next click on it cannot be paid.
            Play.OnServer(me => me.Belongings.Exchange(new(Kx: (int)me.Belongings.Points.Kx - 30), Goods.None));
            Play.ClickEntry(More);
            Play.ClickEntry(MenuIds.DressUpGacha);
            Await(Mode.TOP);
            Click("GachaList");
            ClickText("Normal");
            ClickText("Dusk Wardrobe");
            Await(Mode.TOP);
            Click("PlayOne");
        });
        Act("its shop", () =>
        {
            Press(KeyCode.Escape);
            Click("SpecialShop");
            Play.Until(static () => Playthrough.Find<ShopBuyWindow>() is not null, 10);
        });
        Act("and out", () =>
        {
            Press(KeyCode.Escape);
            Play.Until(() => IsInField);
        });
        Check("the field has the input", () => IsInField);
    }

    /// <summary>
    /// Cuts the star production short. The wait before Escape gives the production time to begin,
    /// and the wait after it makes sure that the results are up before the next step clicks on
    /// them.
    /// </summary>
    private void SkipStars()
    {
        Play.Run(0.5);
        Press(KeyCode.Escape);
        Await(Mode.PLAY_RESULT);
    }

    private void Await(Mode mode)
    {
        // While no window exists the comparison is false, so this also waits for the window to be
        // created. The extra half second lets the new screen settle before it is used.
        Play.Until(() => Window?.m_mode == mode, 20);
        Play.Run(0.5);
    }
}
