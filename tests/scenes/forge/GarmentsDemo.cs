using Scenes.Play;
using Server;

namespace Scenes.Forge;

/// <summary>A garment is made stronger with fibre until it gets an extra value, and refined; in each language.</summary>
public sealed class GarmentsDemo : PlayDemo
{
    private const int Mantle = 393, Fibre = 574;

    private ForgeHands Hands => new(Play);

    protected override string Language => Sample.Language;

    protected override void Steps()
    {
        Act("garments", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new Goods(Kx: 50_000) { Items = [(Catalogue.Find(Mantle), 1), (Catalogue.Find(Fibre), 50)] }));
            Play.Until(() => Play.Game.findItemDataSet(Fibre) is not null);
            Play.Game.openDressUpReinforceWindow(0);
            Play.Run(0.5);
        });
        Act("fibres", () =>
        {
            Hands.Choose(Mantle);
            Hands.Pick(Fibre);
            Hands.Click("Max");
            Hands.Click("BtnYes");
        });
        Act("stronger", () =>
        {
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("with an extra value", () => Hands.Click("Dismiss"));
        Act("all there are", () =>
        {
            Hands.Click("Dismiss");
            Hands.Click("Bonuses");
        });
        Act("refining", () =>
        {
            Play.Game.m_dressUpReinforceWindow.closeLayer();
            Play.Game.openDressUpRefineWindow();
            Play.Run(0.5);
            Hands.Choose(Mantle);
            Hands.Pick(Fibre);
            Hands.Click("Max");
            Hands.Click("BtnYes");
        });
        Act("woven in", () =>
        {
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("another extra value", () => Hands.Click("Dismiss"));
        Check("both sides have it", () => Play.Game.findItemDataSet(Mantle)!.m_dispEquipReinforceExtParam.Select(static extra => extra.m_value)
            .SequenceEqual(Play.OnServer(static me => me.Bag.All.Single(static item => item.Kind.Id == Mantle).State<Forging>().Extras.ConvertAll(static one => one.Value))));
    }
}
