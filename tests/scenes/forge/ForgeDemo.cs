using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Forge;

/// <summary>A player's way with a sword at the smith's: stronger with ore, past its limit with bad and good luck, and refined.</summary>
public sealed class ForgeDemo : PlayDemo
{
    private const int Katana = 115, Ore = 505, Mithril = 571, Stone = 572, Clover = 573;

    private static ForgeWindowControl Window => Playthrough.Find<ForgeWindowControl>()!;

    private static ItemDataSet Item => Window.selectedItem!;

    protected override void Steps()
    {
        int attack = 0, foreseen = 0;
        Act("the smith's list", () =>
        {
            Play.OnServer(static me =>
            {
                me.SetLevel(30);
                me.Belongings.Grant(new Goods(Korb: 90_000) { Items = [(Catalogue.Find(Katana), 2), .. Things(20)] });
            });
            Play.Until(() => Play.Game.findItemDataSet(Clover) is not null);
            Play.TravelTo("town");
            Play.Greet("forge");
            Play.ReadUntil<Dialog_NPCTalkSelect2>();
            Play.Press(KeyCode.Return);
            Play.Until(static () => Playthrough.Find<ForgeWindowControl>() is not null);
            Play.Run(0.5);
        });
        Act("materials", () =>
        {
            Pick(Katana);
            Play.Until(() => Shown("Execute"));
            Play.Run(0.5);
            attack = Item.GetEquipWeaponDmg();
        });
        Act("how many?", () => Pick(Ore));
        Act("ten ores", () =>
        {
            Click("Max");
            Click("BtnYes");
            foreseen = ForeseenAttack();
        });
        Act("sure?", () => Click("Execute"));
        Act("stronger", () =>
        {
            Click("BtnYes");
            AwaitResult();
        });
        Check("the result is what was foreseen", () => Item.GetEquipWeaponDmg() == foreseen && foreseen > attack);
        Act("new effects", () =>
        {
            Click("Dismiss");
            Click("Extras");
            Click("BtnParamList");
        });
        Act("another time without an answer", () =>
        {
            Click("Dismiss");
            Pick(Ore);
            Click("BtnYes");
            Click("Execute");
            Play.World.Faults.Silent = true;
            Click("BtnYes");
            Play.Run(31);
            Play.World.Faults.Silent = false;
        });
        Act("the window has closed", () => Press(KeyCode.Return));
        Check("what was paid has its worth", () => Play.OnServer(static me => (me.Belongings.Korb, me.Bag.All.Max(static item => item.State<Forging>().Exp)))
            == (89_950, 550));
        Act("limits", () =>
        {
            Play.Game.openReinforceWindow((int)CReinforceWindow.Param.ForgingLimit);
            Play.Run(0.5);
        });
        Act("stones and a clover", () =>
        {
            Pick(Katana);
            Pick(Clover);
            Click("BtnYes");
        });
        Act("dare it?", () => Click("Execute"));
        Act("bad luck", () =>
        {
            Play.World.Feature<Luck>().Always = false;
            Click("BtnYes");
            AwaitResult();
        });
        Act("good luck", () =>
        {
            Play.World.Feature<Luck>().Always = true;
            Click("Dismiss");
            Click("Execute");
            Click("BtnYes");
            AwaitResult();
        });
        Check("one more level is possible", () => Play.Game.m_reinforceWindow.getReinforceSettingMaxLv(Item) == 31);
        Act("refining", () =>
        {
            Click("Dismiss");
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Play.Game.openRefineWindow();
            Play.Run(0.5);
        });
        Act("mithril", () =>
        {
            Pick(Katana);
            Play.Until(() => Shown("Execute"));
            Pick(Mithril);
        });
        Act("melted in", () =>
        {
            Click("Execute");
            Click("BtnYes");
            AwaitResult();
        });
        Act("other effects", () => Click("Dismiss"));
        Act("left", () =>
        {
            Click("Dismiss");
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
    }

    private static IEnumerable<(ItemKind, int)> Things(int count) => new[] { Ore, Mithril, Stone, Clover }.Select(id => (Catalogue.Find(id), count));

    private static IEnumerable<Node> Visible(Node node) => node.Active ? node.Children.SelectMany(Visible).Prepend(node) : [];

    private static bool Shown(string name) => Visible(UiRoot.Current!.Node).Any(node => node.Name == name);

    private static int ForeseenAttack() => int.Parse(Visible(Window.Node).First(static node => node.Name == "3330").Child("Value")!.Get<Label>()!.Text);

    private void AwaitResult()
    {
        Play.Until(static () => Playthrough.Find<ForgeResultController>() is { Node.Active: true });
        Play.Run(2.5);
    }

    private void Click(string name)
    {
        Play.Click(Visible(UiRoot.Current!.Node).Last(node => node.Name == name && node.Get<TouchArea>() is not null));
        Play.Run(0.45);
    }

    private void Press(KeyCode key)
    {
        Play.Press(key);
        Play.Run(0.45);
    }

    private void Pick(int kind)
    {
        string name = Play.Game.m_itemList!.First(item => item?.nItemSrcId == kind)!.getName();
        Play.Click(Visible(Window.Node).First(node => node.Get<Label>()?.Text == name));
        Play.Run(0.45);
    }
}
