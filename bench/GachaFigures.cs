using Scenes.Play;
using Server;
using yxMobile;

namespace Bench;

/// <summary>Draws of ten, from the button to the last prize, and what they leave behind. All of the processor's work, without drawing.</summary>
internal sealed class GachaFigures : WorldMeasurement
{
    private const int Draws = 50, Prizes = 10, Patience = 60;

    /// <summary>Nobody reads the price and answers faster than in a second.</summary>
    private const int FramesToDecide = 60;
    private const string ItemGacha = "1002";
    private const double Megabyte = 1 << 20;

    private double _longest;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        using (var play = new Playthrough(inStep: false))
        {
            TakeOverFrames();
            FrameLoop.Draws = false;
            Prepare(play);

            play.Game.openGacha2Window(fromBanner: false);
            Gacha2WindowController chests = play.Game.m_gacha2Window.m_gacha2Window!;
            Measure(play, "a prize chest", () => chests.m_state == Gacha2WindowController.State.Top, () =>
            {
                chests.StartGacha(chests.m_selectedGachaInfo!, Prizes);
                Press("Continue");
                Press("CloseResult");
            });
            play.Game.m_gacha2Window.closeLayer();

            play.Game.openDressUpGachaWindow(int.Parse(ItemGacha));
            DressUpGachaControl window = Playthrough.Find<DressUpGachaControl>()!;
            Measure(play, "an item gacha", () => window.m_mode is DressUpGachaControl.Mode.TOP or DressUpGachaControl.Mode.PLAY_RESULT, () =>
            {
                Press("PlayBulk");
                ZQDialogResult? question = null;
                Until(() => (question = Playthrough.Find<ZQDialogResult>()) is not null);
                question!.OnClickYes(question.m_buttons[1]);
                Until(() => window.m_mode == DressUpGachaControl.Mode.PLAY_RESULT_PRODUCTION);
                Until(() =>
                {
                    Playthrough.Find<GachaGetStarControl>()?.OnClick(); // it takes the tap once the stars have come
                    return window.m_mode == DressUpGachaControl.Mode.PLAY_RESULT;
                });
            });
            FrameLoop.Draws = true;
        }
        Scene.Clear();
        Host.Close();
    }

    private void Measure(Playthrough play, string from, Func<bool> isReady, Action draw)
    {
        int frames = FramesToDecide;
        Until(() => isReady() && frames-- <= 0);
        _longest = 0;
        Draw();
        Tell($"{from}: the longest frame of the first draw", _longest, "ms", "at most 50");
        Draw();
        long before = GC.GetTotalMemory(forceFullCollection: true);
        _longest = 0;
        for (int i = 0; i < Draws; i++)
        {
            Draw();
        }
        Tell($"    of {Draws} more", _longest, "ms", "at most 50");
        Tell("    memory that they keep", (GC.GetTotalMemory(forceFullCollection: true) - before) / Megabyte, "MB", "0");

        void Draw()
        {
            Prepare(play);
            draw();
            Until(isReady);
        }
    }

    /// <summary>Enough money and room, and full chests. What was drawn before goes, as the server lives in this process too.</summary>
    private static void Prepare(Playthrough play) => play.OnServer(static me =>
    {
        BoxShelf shelf = me.Roster.State<BoxShelf>();
        foreach (PrizeBox box in shelf.All)
        {
            box.Waiting.Clear();
            box.NotesRead = true;
        }
        shelf.Refill();
        foreach (Item item in me.Bag.All.Where(static item => !item.IsWorn).ToArray())
        {
            me.Bag.Remove(item);
        }
        GachaAccount account = me.Roster.State<GachaAccount>();
        GachaKind kind = GachaKind.Find(Server.GachaType.DressUp, ItemGacha)!;
        account.AddFreePlays(kind, -account.Tickets);
        account.Of(kind).SilverStars = 0;
        me.Belongings.Grant(new Goods(Kx: 1000));
    });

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
