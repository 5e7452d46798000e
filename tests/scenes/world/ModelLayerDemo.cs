/*
 * Takes five characters through changes of dress, motion and looks, then replaces them with a
 * beast, a mark, two effects and an unknown model. The steps build on each other: actions and
 * checks pick members of the troupe by index, so the order in which they were added counts. Steps
 * with an empty body only let time pass before the next check.
 */
using orv3DEngine;
using zq3d;

namespace Scenes.World;

/// <summary>What the model layer does for a character: textures, parts on bones, motions, looks, effects, marks, and a model that is missing.</summary>
public sealed class ModelLayerDemo : Demo
{
    /// <summary>
    /// Numbers of actions. Inside this class Cast means 14 and hides the class Cast.
    /// </summary>
    private const int Walk = 1, Slash = 4, Sit = 11, Cast = 14, Run = 44;
    private const int Boar = 1001, Unknown = 7777, FirstEffect = 10001;

    private Land _land = null!;
    private Troupe _troupe = null!;

    private List<ORVPlayerCharacter> People => _troupe.Members;

    public override void Build()
    {
        _land = new(new(0, 62, -150), 14);
        _troupe = Troupe.Open();
        Until("five people load", () => Array.ForEach([0, 1, 2, 3, 4], i => _troupe.Person(i, Place(i), 180)), () => _troupe.IsReady);
        Step("they have faded in", static () => { }, 1);
        Step("other textures and parts", Redress, 2);
        Step("motions", () => Act(Walk, Run, Slash, Sit, Cast), 0.7);
        Check("each plays the clip of its action", () => People.TrueForAll(static p => p.findLinkModel()!.animationNameId == p.getAction()));
        Step("stone, glow, shadow only, not drawn, range", ChangeLooks, 0.7);
        Step("a beast with the target's mark, two effects, and a model that is missing", ShowOthers, 1.2);
        Check("the missing one is in error", () => People[^1].isError());
        Step("the effects have played", static () => { }, 2);
        Check("and say so", () => People[2].isActionEnd() && People[3].isActionEnd());
        Step("all gone", _troupe.Dismiss);
        Check("nothing is left", static () => Scene.Find(LinkModel.RootName)!.Children.Count == 0);
    }

    /// <summary>
    /// The shelf is static and would keep its models after this scene.
    /// </summary>
    public override void Leave() => ModelShelf.Clear();

    /// <summary>
    /// Number 2 is in the middle; 0 to 4 run from -76 to 76.
    /// </summary>
    private Vector3 Place(int number) => _land.At((number - 2) * 38, 0);

    private void Redress()
    {
        const int RedDye = 101;
        ModelShelf.Stock(MdlBase.getTextureFilename(Troupe.FirstHat * 100, null));
        // Hair 9 must be the number that setHair gets below.
        ModelShelf.Stock(People[2].getHairModelId(9));
        People[0].detachItem(ORVPlayerCharacter.ATTACH_ID_HEAD, destroy: false);
        People[0].setBaseTexture(4, 11);
        Troupe.Give(People[1], ORVPlayerCharacter.ATTACH_ID_HEAD, Troupe.FirstHat, RedDye);
        People[2].setHair(9, 5);
        People[3].setFace(4);
        People[3].setSkinColor(Colour.Hex("B57B55"), Colour.Hex("B57B55"), force: false);
        Troupe.Give(People[4], ORVPlayerCharacter.ATTACH_ID_HND_R, Troupe.Staff);
    }

    /// <summary>
    /// The first action goes to the first person and so on; more actions than people would throw.
    /// </summary>
    private void Act(params int[] actions)
    {
        for (int i = 0; i < actions.Length; i++)
        {
            People[i].changeAction(actions[i], repeat: true, force: true);
        }
    }

    private void ChangeLooks()
    {
        // Four go back to action 0 and the fifth casts, to go with the range circle.
        Act(0, 0, 0, 0, Cast);
        People[0].SetEnableStone(true);
        People[1].findLinkModel()!.m_shaderGlow!.lightOn();
        People[2].setShadowOnly(true);
        People[3].setVisible(false);
        People[4].findLinkModel()!.getEmptyRangeCircleAnimation(false)!.showRangeCircle("cast", 50, 5000, Colour.Hex("FF7A3C"), 0);
    }

    private void ShowOthers()
    {
        // Clears the five people first, so that the new members count from 0: the effects are then
        // 2 and 3 and the missing model is last, as the checks expect.
        _troupe.Dismiss();
        ModelShelf.Stock(Boar, FirstEffect + 1, FirstEffect + 5);
        _troupe.Add(Boar, Place(0), 150);
        new ZQ3DResource_Adapter().loadResourceFromFileTree("item/sys_target_chr_ad/");
        _troupe.Add(ORVPlayerCharacter.MODEL_TARGET_CIRCLE, Place(0)).setScale(180);
        // Without repeat, the effect comes to an end, which isActionEnd is later asked about.
        _troupe.Add(FirstEffect + 1, Place(2)).changeAnime(0, repeat: false, isCastFire: false, force: true);
        _troupe.Add(FirstEffect + 5, Place(3)).changeAnime(0, repeat: false, isCastFire: false, force: true);
        _troupe.Add(Unknown, Place(4), 180);
    }
}
