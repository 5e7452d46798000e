using Scenes.Play;
using Server;
using yxMobile;

namespace Bench;

/// <summary>Draws of ten from a prize chest, from the button to the last open chest, and what they leave behind.</summary>
internal sealed class GachaFigures : WorldMeasurement
{
    private const int Draws = 50, Prizes = 10, Patience = 60;

    /// <summary>Nobody reads the price and answers faster than in a second.</summary>
    private const int FramesToDecide = 60;

    private const double Megabyte = 1 << 20;

    private double _longest;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        using (var play = new Playthrough(inStep: false))
        {
            TakeOverFrames();
            Prepare(play);
            FrameLoop.Draws = false;
            play.Game.openGacha2Window(fromBanner: false);
            Gacha2WindowController window = play.Game.m_gacha2Window.m_gacha2Window!;
            int frames = FramesToDecide;
            Until(() => window.CurrentState == Gacha2WindowController.State.Top && frames-- == 0);
            _longest = 0;
            Draw(play, window);
            Tell("the longest frame of the first draw, without drawing", _longest, "ms", "at most 50");
            Prepare(play);
            Draw(play, window);
            long before = GC.GetTotalMemory(forceFullCollection: true);
            _longest = 0;
            for (int i = 0; i < Draws; i++)
            {
                Prepare(play);
                Draw(play, window);
            }
            Tell($"the longest frame of {Draws} more", _longest, "ms", "at most 50");
            Tell("    memory that they keep", (GC.GetTotalMemory(forceFullCollection: true) - before) / Megabyte, "MB", "0");
            PlayItems(play);
            FrameLoop.Draws = true;
        }
        Scene.Clear();
        Host.Close();
    }

    /// <summary>The same with an item gacha, whose window also shows characters in prizes and the stars of each play.</summary>
    private void PlayItems(Playthrough play)
    {
        const int Gacha = 1002;
        play.OnServer(static me => me.Roster.State<GachaAccount>().AddFreePlays(GachaKind.Find(Server.GachaType.DressUp, $"{Gacha}")!, -1));
        play.Game.openDressUpGachaWindow(Gacha);
        PlayTen(play);
        PlayTen(play);
        long before = GC.GetTotalMemory(forceFullCollection: true);
        _longest = 0;
        for (int i = 0; i < Draws; i++)
        {
            PlayTen(play);
        }
        Tell($"the longest frame of {Draws} times ten plays of an item gacha", _longest, "ms", "at most 50");
        Tell("    memory that they keep", (GC.GetTotalMemory(forceFullCollection: true) - before) / Megabyte, "MB", "0");
    }

    private void PlayTen(Playthrough play)
    {
        play.OnServer(static me =>
        {
            me.Belongings.Spend(new() { Pieces = [.. me.Belongings.Bag.All.Except(me.Belongings.Bag.OnBody).Select(static item => (item, item.Count))] });
            me.Belongings.Grant(new Goods(Kx: 1000));
        });
        DressUpGachaControl window = Playthrough.Find<DressUpGachaControl>()!;
        Until(() => play.Game.m_myStatus.GetAccountPoint() >= 1000 && FindButton(UiRoot.Current!.Node, "PlayBulk") is not null);
        Press("PlayBulk");
        Until(static () => Playthrough.Find<ZQDialogResult>() is not null);
        Playthrough.Find<ZQDialogResult>()!.OnClickYes(null);
        Until(() =>
        {
            Playthrough.Find<GachaGetStarControl>()?.OnClick();
            return window.m_mode == DressUpGachaControl.Mode.PLAY_RESULT;
        });
        int frames = FramesToDecide;
        Until(() => frames-- == 0);
        Playthrough.Find<ZQDialogResult>()?.OnClickOk(null); // the stars are full
        Until(window.CheckFocus);
    }

    /// <summary>Full chests and enough money; what was drawn before goes, as the server lives in this process too.</summary>
    private static void Prepare(Playthrough play) => play.OnServer(static me =>
    {
        BoxShelf shelf = me.Roster.State<BoxShelf>();
        foreach (PrizeBox box in shelf.All)
        {
            box.Waiting.Clear();
            box.NotesRead = true;
        }
        shelf.Refill();
        me.Belongings.Grant(new Goods(Kx: 1000));
    });

    private void Draw(Playthrough play, Gacha2WindowController window)
    {
        Until(() => window.CurrentState == Gacha2WindowController.State.Top);
        window.StartGacha(window.m_selectedGachaInfo!, Prizes);
        Press("Continue");
        Press("CloseResult");
        Until(() => window.CurrentState == Gacha2WindowController.State.Top);
    }

    private void Press(string name)
    {
        Button? button = null;
        Until(() => (button = FindButton(UiRoot.Current!.Node, name)) is not null);
        button!.OnClick.Run();
    }

    private static Button? FindButton(Node node, string name) => !node.Active ? null
        : node.Name == name && node.Get<Button>() is { } button ? button
        : node.Children.Select(child => FindButton(child, name)).FirstOrDefault(static found => found is not null);

    private void Until(Func<bool> holds)
    {
        for (long start = Environment.TickCount64; !holds();)
        {
            _longest = Math.Max(_longest, Milliseconds(GameFrame) + Milliseconds(EngineFrame));
            if (Environment.TickCount64 - start > Patience * 1000)
            {
                throw new TimeoutException("The draw does not go on.");
            }
        }
    }
}
