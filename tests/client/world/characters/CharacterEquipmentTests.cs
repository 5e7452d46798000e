using Engine;
using orv3DEngine;
using Scenes.World;
using Xunit;
using zq3d;
using static orv3DEngine.ORVPlayerCharacter;

namespace ClientTests;

public sealed class CharacterEquipmentTests : CharacterBench
{
    private const int Hood = 2101, Unknown = 7777;

    [Fact]
    public void ItemsAskedForBeforeTheBodyHasLoadedEndOnTheirBones()
    {
        ORVPlayerCharacter man = Troupe.Person(4, default);
        Troupe.Give(man, ATTACH_ID_HND_R, Troupe.Staff);
        Troupe.Give(man, ATTACH_ID_ARM_L, Troupe.Shield);
        // The slot answers with the requested model at once, although nothing is loaded until the
        // frames below have run.
        Assert.Equal(Troupe.Staff, man.getAttachModelId(ATTACH_ID_HND_R));
        Run(4);

        Assert.True(man.isModelAndTextureCreated());
        Assert.Equal(Troupe.Staff, Part(man, ATTACH_ID_HND_R).getModelId());
        Assert.Equal(["ch1:item_Hand_0_R", "ch1:forearm_L", "ch1:head"],
            ((int[])[ATTACH_ID_HND_R, ATTACH_ID_ARM_L, ATTACH_ID_HAIR]).Select(slot => Part(man, slot).getParent()!.Name));
    }

    [Fact]
    public void AnotherSetTouchesOnlyWhatDiffers()
    {
        ORVPlayerCharacter man = Man();
        Troupe.Give(man, ATTACH_ID_ARM_L, Troupe.Shield);
        Run(1);
        (Model sword, Model hair, Node shield) = (Part(man, ATTACH_ID_HND_R), Part(man, ATTACH_ID_HAIR), Part(man, ATTACH_ID_ARM_L).getEngineObject()!);

        // The new set repeats the sword, leaves out the shield and gives the chest a texture
        // without a model. The sword and hair must therefore stay the same objects, the shield
        // must go, and the body's own texture must change.
        man.changeEquipAll(createEquipInfo(default, default,
            [new() { m_attachId = ATTACH_ID_HND_R, m_modelId = Troupe.Sword }, new() { m_attachId = ATTACH_ID_CHEST, m_modelId = 0, m_texId = 4 }]));
        Run(0.2);

        Assert.Same(sword, Part(man, ATTACH_ID_HND_R));
        Assert.Same(hair, Part(man, ATTACH_ID_HAIR));
        Assert.True(shield.IsDestroyed);
        Assert.Equal("pc01_m_bodyup_003", man.getEngineObject()!.Child("ch1:body")!.Get<Renderer>()!.Shared[0]!.MainTexture!.Name);
    }

    [Fact]
    public void AHairThatWasPutAwayUnderAHoodComesBackOutOfTheCache()
    {
        ORVPlayerCharacter man = Man();
        (int style, int colour, Model first) = (man.getHairModel(), man.getHairTex(), Part(man, ATTACH_ID_HAIR));
        ModelShelf.Stock(Hood);
        // The hood carries the hide flag, so the hair beneath it is switched off.
        man.setAttachItem(ATTACH_ID_HEAD, Hood, HEADFLAG_HIDE, 1, -1, 0, null, null);
        Run(1, () => man.setLOD(false));
        Assert.False(IsShown(first));

        // The style changes while the hood is still on, so the first hair has to leave its slot
        // unseen and can later return only from where it was put away.
        man.setHair(0, 3);
        man.detachItem(ATTACH_ID_HEAD, destroy: false);
        Run(1);
        Assert.True(IsShown(man.m_character!) && IsShown(Part(man, ATTACH_ID_HAIR)));

        man.setHair(style, colour);
        Run(0.2);
        // Being the same object after 0.2 seconds shows that the hair was reused and not built
        // again.
        Assert.Same(first, Part(man, ATTACH_ID_HAIR));
        Assert.True(IsShown(first));
    }

    [Fact]
    public void GoingBackToTheWornHairWhileAnotherLoadsKeepsTheCharacterInSight()
    {
        ORVPlayerCharacter man = Man();
        (int style, int colour, Model worn) = (man.getHairModel(), man.getHairTex(), Part(man, ATTACH_ID_HAIR));
        man.setHair(0, 3);
        // No frame runs between the two calls, so the first request is dropped while pending. If
        // the character kept waiting for it, he would stay hidden.
        man.setHair(style, colour);
        Run(1);
        Assert.True(IsShown(man.m_character!) && IsShown(worn));

        man.setHair(0, 3);
        Run(1);
        Assert.True(IsShown(man.m_character!) && IsShown(Part(man, ATTACH_ID_HAIR)) && !IsShown(worn));
    }

    [Fact]
    public void AHairThatFailsGivesWayToTheDefaultOneAndComesLaterWithoutTouchingTheRest()
    {
        ORVPlayerCharacter man = Man();
        Model staff = Part(man, ATTACH_ID_HND_R);
        man.setHair(20, 1);
        // The failure concerns the hair model alone. The man reports an error, yet stays visible
        // with the base hair in the slot.
        Troupe.Refuse(MODEL_HAIR_MAN_BASE + 20);
        Run(1);
        Assert.True(man.isError());
        Assert.Equal(MODEL_HAIR_MAN_BASE, Part(man, ATTACH_ID_HAIR).getModelId());
        Assert.True(IsShown(man.m_character!));

        ModelShelf.Stock(MODEL_HAIR_MAN_BASE + 20);
        yxMobile.Shared.Resources.setMaxQueue(9);
        // With the model now available, the character recovers by himself as frames pass; no
        // reload is called here. The staff must be the same object afterwards, which shows that
        // only the failed part was fetched again.
        Run(20, () => man.setLOD(false));
        Assert.False(man.isError());
        Assert.Same(staff, Part(man, ATTACH_ID_HND_R));
        Assert.Equal(MODEL_HAIR_MAN_BASE + 20, Part(man, ATTACH_ID_HAIR).getModelId());
        Assert.True(IsShown(Part(man, ATTACH_ID_HAIR)) && IsShown(Part(man, ATTACH_ID_HND_R)));
    }

    [Theory]
    [InlineData(MODEL_WOMAN)]
    [InlineData(Unknown)]
    public void AMissingBodyShowsAStandInForAsLongAsItIsDrawn(int model)
    {
        Troupe.Add(model, new(30, 0, 5));
        Run(0.2);
        Assert.Equal(new(30, 0, 5), Assert.Single(Renderer.All, IsStandIn).Node.Position);
        Troupe.Enabled = false;
        Run(0.2);
        Assert.DoesNotContain(Renderer.All, IsStandIn);
    }

    [Fact]
    public void ReloadsAreSpacedAndEndAfterFour()
    {
        ORVPlayerCharacter beast = Troupe.Add(Unknown, default);
        beast.reload();
        Clock.Pass(29.999);
        // The first reload counts at once, and this one comes just short of 30 seconds later, so
        // the count stays 1.
        beast.reload();
        Assert.Equal(1, beast.m_reloadRetryCount);
        for (int i = 0; i < 6; i++)
        {
            Clock.Pass(30);
            beast.reload();
        }
        // Six more attempts at full intervals add just three: 1 + 3 = 4, the limit.
        Assert.Equal(4, beast.m_reloadRetryCount);
    }

    [Fact]
    public void AnotherBodyGetsHairOfItsOwnAndNothingOfTheOldOneIsLeft()
    {
        ORVPlayerCharacter man = Man();
        (int style, int colour) = (man.getHairModel(), man.getHairTex());
        Model old = Part(man, ATTACH_ID_HAIR);
        man.setModel(MODEL_MAN, null, null, null);
        // The hair is asked for again after the body change, with the same style and colour. It
        // must still be a new object, as the old one may not remain in the common cache.
        man.setHair(style, colour);
        Run(4);
        Assert.True(IsShown(Part(man, ATTACH_ID_HAIR)));
        Assert.False(EngineLink.getCommon().contains(old));
    }

    /// <summary>
    /// Valid once the slot holds a model; an empty slot or one without an object throws.
    /// </summary>
    private static Model Part(ORVPlayerCharacter character, int slot) => (Model)character.m_attachs[slot]!.m_obj!;

    private static bool IsStandIn(Renderer renderer) => renderer.Name.StartsWith("Silhouette", StringComparison.Ordinal);

    /// <summary>
    /// One renderer switched on is enough, so this does not prove that the whole model is visible.
    /// </summary>
    private static bool IsShown(Model model) => model.findLinkModel()!.renderers.Exists(static renderer => renderer.IsOn);
}
