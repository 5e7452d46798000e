using Wire;
using yxMobile;

namespace Bench;

/// <summary>The lists of the forge with a thousand items.</summary>
internal sealed class ForgeFigures : ThousandItems
{
    private const int Rarity = 1300000;

    protected override void Measure(GameDataSet game)
    {
        var rules = new ByteWriter();
        game.m_reinforceWindow.recvRareTableNotify(new(rules.I32(1).I32(Rarity).Text8("[SR]").Text16("2").Written.ToArray(), start: 0, rules.Length));
        Measure("reinforcing", static () => Shown(ReinforceWindowControl.CreateWindow()!, static view =>
            view.Init(CReinforceWindow.Param.ForgingMaterial, ReinforceWindowControl.Mode.REINFORCE_EQUIP)));
        Measure("refining", static () => Shown(RefineWindowControl.CreateWindow()!, static view => view.Init(ReinforceWindowControl.Mode.REFINE)));
    }

    protected override ItemDataSet MakeItem(int number) => new()
    {
        lItemId = Items + number,
        nItemSrcId = Items + number * 37 % Items,
        nCategory = 1,
        nRareId = Rarity,
        nReinforceLv = 1,
        nSrcEquipPointBit = 2 << (number % 8),
        nEquipWeaponDmg = number % 90,
        stName = $"アイテム {number * 71 % Items}",
    };

    private static void Measure(string what, Func<ForgeWindowControl> open)
    {
        Tell($"{what}: opening", Time(() => Scene.DestroyNow(open().Node)), "ms", Limit);
        ForgeWindowControl view = open();
        Tell($"{what}: sorting and filtering", Time(view.ShowAnew), "ms", Limit);
        Scene.DestroyNow(view.Node);
    }

    private static T Shown<T>(T view, Action<T> init)
    {
        init(view);
        return view;
    }
}
