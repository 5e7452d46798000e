/*
 * Drives the game master's item viewer through a fixed series of acts, each starting from the
 * state the last one left. Some acts call the server directly, others click nodes found by name or
 * by item label. Where the server has to answer, the acts wait for a condition on the viewer or
 * its list, then run a little longer so the screen can settle.
 */
using Kit;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Items;

/// <summary>A game master fills the item viewer in each way, reads details, asks for the world's stock and clears the list.</summary>
public sealed class ItemViewerDemo : PlayDemo
{
    /// <summary>
    /// The lookup runs anew at each use, and the null mark checks nothing at run time, so the first
    /// act can wait until this stops being null.
    /// </summary>
    private static ItemViewerWindowControl Viewer => Playthrough.Find<ItemViewerWindowControl>()!;

    private static ItemList<ItemDataSet> List => Viewer.Node.GetBelow<ItemList<ItemDataSet>>()!;

    /// <summary>The row above the picked one is scrolled half away: the up key brings it back first.</summary>
    protected override bool IsMeant(string fault) => fault.Contains("Rows/0/Cell0", StringComparison.Ordinal) || base.IsMeant(fault);

    protected override void Steps()
    {
        Act("empty", () =>
        {
            Play.OnServer(static me => me.IsGameMaster = true);
            Play.OnServer(static me => new ViewerCommand().Run(me, ""));
            Play.Until(static () => Viewer is not null);
            Play.Run(0.5);
        });
        Act("own items", () => Await("AddOwned", static () => List.Items.Count > 3));
        Act("which ones?", () => Click("AddItem"));
        Act("by number", () =>
        {
            RawInput.InjectText("1\n402\n9999999");
            Play.Run(0.3);
            Play.Click(Scene.Find("BtnOK")!);
            Play.Run(1);
        });
        Act("with a token", () =>
        {
            // The token passed here is what the next wait looks for in the list, so both strings
            // must stay the same.
            Play.OnServer(static me => new GmItemActions().Do(me, 45221, 0, 0, "123"));
            Play.Until(static () => List.Items.Any(static item => item.stNftItemId == "123"));
            Pick(static item => item.stNftItemId == "123");
            Click("Pictures");
            Play.Run(1);
        });
        // A missing texture fails this pattern too, as does one only a single pixel wide.
        Check("its picture has come", static () => Viewer.Node.GetBelow<NftIcon>()!.Node.Child("Picture")!.Get<global::Widgets.Picture>()!.Texture is { Width: > 1 });
        Act("a page in place of a picture", () =>
        {
            NftIcon icon = Viewer.Node.GetBelow<NftIcon>()!;
            // The address answers with a page, so the icon can't load it as a picture and must
            // turn on its Failed node within ten seconds.
            icon.SetNftItemId("1", $"http://{Play.World.Address}/site_top");
            Play.Until(() => icon.Node.Child("Failed")!.Active, seconds: 10);
        });
        Act("all equipment", () => Play.OnServer(static me => new GmItemActions().Do(me, 45220, (int)Server.ItemCategory.Equipment, 0, "")));
        Act("the world's stock", () => Await("Stock", static () => List.Items.Any(static item => item.isWorldManageInfoEnabled)));
        Act("a potion", () => Pick(static item => item.isCategoryUse()));
        Act("clear?", () => Click("Clear"));
        Act("cleared", () => Await("Btn0", static () => List.Items.Count == 0));
        Act("closed", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(1);
        });
        Check("the field has the input", () => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
    }

    /// <summary>
    /// Takes the last shown node of that name and throws when none is shown.
    /// </summary>
    private void Click(string name) => Click(Shown(Viewer.Node).Last(node => node.Name == name));

    private void Await(string button, Func<bool> holds)
    {
        Click(button);
        Play.Until(holds, seconds: 10);
        Play.Run(0.5);
    }

    private void Pick(Func<ItemDataSet, bool> wanted)
    {
        // Throws when nothing matches, so callers make sure first that the item is in the list.
        ItemDataSet item = List.Items.First(wanted);
        // Scrolling comes before the click, since the row is then found by its label among the
        // nodes on show.
        List.ScrollTo(List.Items.ToList().IndexOf(item));
        Play.Run(0.2);
        Play.Click(Shown(List.Node).First(node => node.Get<Label>()?.Text == item.getName()));
        Play.Run(1);
    }
}
