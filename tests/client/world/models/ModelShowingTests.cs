using Engine;
using Xunit;
using zq3d;

namespace ClientTests;

/// <summary>What a loaded model does: actions, parts, looks and marks.</summary>
public sealed class ModelShowingTests : ModelBench
{
    private const int Slash = 4, SameSlash = 5, Hit = 13;

    [Fact]
    public void A_model_is_seen_only_while_it_is_drawn_and_stands_mirrored()
    {
        Model boar = Load(Boar);
        boar.getTransform().setRotationXYZ(0, 90, 0);
        boar.getTransform().setTranslation(10, 2, 3);
        Run();
        Node node = boar.getEngineObject()!;
        Assert.Equal(new(-10, 2, 3), node.Position);
        Assert.True(Vector3.Distance(node.Forward, -Vector3.UnitX) < 0.001f);

        boar.setVisible(false);
        Run();
        Assert.True(IsSeen(boar));
        Run();
        Assert.False(IsSeen(boar));
        boar.setLinkModelVisible(true); // past the game's side
        Run();
        Assert.False(IsSeen(boar));
        boar.setVisible(true);
        Run();
        Assert.True(IsSeen(boar));
    }

    [Fact]
    public void Actions_that_share_a_clip_each_play_it_to_its_end()
    {
        Model boar = Load(Boar);
        foreach (int action in (int[])[Slash, SameSlash, SameSlash, Hit, Slash])
        {
            boar.setRepeat(false);
            Assert.True(boar.setAnimate(action, isFireAct: false, force: true));
            int frames = 0;
            for (; !boar.isAnimEnd() && frames < 300; frames++)
            {
                Run();
            }
            double seconds = boar.getMaxTime(action) / 65536.0 / 15;
            Assert.InRange(frames * FrameSeconds, seconds - 0.1, seconds + 0.1);
        }
        Assert.False(boar.setAnimate(4000, false, true));
        Assert.Equal(0, boar.getCurrentAnim());
    }

    [Fact]
    public void A_pause_holds_the_clip_until_it_is_lifted()
    {
        Model boar = Load(Boar);
        Run(5);
        boar.findLinkModel()!.PauseAnimation(isPause: true, false, false, 1);
        float time = boar.getAnimatedTime();
        Run(3);
        Assert.Equal(time, boar.getAnimatedTime());
        boar.findLinkModel()!.PauseAnimation(isPause: false, false, false, 1);
        Run(3);
        Assert.Equal(time + 3 * FrameSeconds, boar.getAnimatedTime(), 0.001);
    }

    [Fact]
    public void A_waiting_part_takes_the_place_of_the_old_one_when_it_is_ready()
    {
        Model man = Load(Man), sword = Load(Sword, man);
        man.attach(0, 0, sword, null, loadedAttach: false, loadedAfterAttachDestroy: true, null);
        ServerAnswers = false;
        Model staff = Begin(Staff, man);
        man.attach(0, 0, staff, null, loadedAttach: true, loadedAfterAttachDestroy: true, null);
        Run(5);
        Assert.True(IsSeen(sword) && man.isLoadedAfterAttach(0));
        ServerAnswers = true;
        RunUntil(() => !man.isLoadedAfterAttach(0));
        Assert.True(IsSeen(staff) && sword.getEngineObject() is null);

        MessageParam hang = EngineLink.createMessageParam(LinkModel.MID.SetParent);
        hang[LinkModel.PN.BoneName] = "item_Hand_0_R";
        hang[LinkModel.PN.AttachId] = 0;
        staff.sendMessageToLinkModel(hang);
        Assert.EndsWith(":item_Hand_0_R", staff.getParent()!.Name);
        man.destroy();
        Assert.DoesNotContain([man, sword, staff], EngineLink.getCommon().contains);
    }

    [Fact]
    public void Clothes_and_skin_belong_to_one_body_and_go_back_to_the_package_s_own()
    {
        const int Chest = 1;
        Model one = Load(Man), other = Load(Man);
        LinkModel link = one.findLinkModel()!, otherLink = other.findLinkModel()!;
        static Colour Skin(LinkModel of) => of.materials[Chest]![0].GetColour("_SkinBase");

        one.setTexture(Chest, 8, 3, null);
        one.setSkinColor(new(1, 0, 0), new(1, 0, 0), force: false);
        Run();
        Assert.Equal(("pc01_m_bodyup_003", "pc01_m_bodyup_000"), (Shown(one, Chest)!.Name, Shown(other, Chest)!.Name));
        Assert.NotSame(otherLink.m_bodyMesh!.Mesh, link.m_bodyMesh!.Mesh);
        Assert.True(Skin(link) == new Colour(1, 0, 0) && Skin(otherLink) != Skin(link));

        link.initMaterialFlag();
        link.initMaterial();
        one.setTexture(Chest, 8, 0, null);
        one.setSkinColor(default, default, force: false);
        Run();
        Assert.Same(otherLink.m_bodyMesh.Mesh, link.m_bodyMesh.Mesh);
        Assert.Equal(Skin(otherLink), Skin(link));
    }

    [Fact]
    public void Range_circles_are_limited_reused_and_end_by_themselves()
    {
        LinkModel link = Load(Boar).findLinkModel()!;
        for (int i = 0; i < LinkModel.RANGE_CIRCLE_MAX; i++)
        {
            link.getEmptyRangeCircleAnimation(isSubTarget: false)!.showRangeCircle("skill", 100, castTime: 0, Colour.White, 0);
        }
        Assert.Null(link.getEmptyRangeCircleAnimation(isSubTarget: false));
        gameMainParts.RangeCircleAnimation steady = link.getEmptyRangeCircleAnimation(isSubTarget: true)!;
        steady.showSubTargetRangeCircle(100, Colour.White);
        Run(35);
        Assert.Same(steady, link.getEmptyRangeCircleAnimation(isSubTarget: true));
        link.destroyNoUseRangeCircleAnimation(1);
        Assert.Equal([false, true], Below<gameMainParts.RangeCircleAnimation>.All(link.engineObject).Select(static circle => circle.IsInUse));
    }

    [Theory]
    [InlineData(WrapMode.Once, 1)]
    [InlineData(WrapMode.ClampForever, 1)]
    [InlineData(WrapMode.Loop, NewEffectInfo.TIMEOUT)]
    public void An_effect_ends_with_its_clip_or_after_its_time_also_when_it_is_used_again(WrapMode wrap, double seconds)
    {
        var node = new Node("effect");
        node.Add<ClipPlayer>().Default = new Clip { Name = "play", Length = 1, Wrap = wrap };
        NewEffectInfo effect = node.Add<NewEffectInfo>();
        effect.SetParam();
        for (int round = 0; round < 2; round++)
        {
            effect.Restart();
            int frames = 0;
            for (; effect.IsAvailable; frames++)
            {
                FrameLoop.Run(FrameSeconds);
            }
            Assert.InRange(frames * FrameSeconds, seconds - 0.1, seconds + 0.1);
        }
    }

    [Fact]
    public void A_frame_allocates_nothing_also_when_actions_change_and_the_model_comes_and_goes()
    {
        Model man = Load(Man);
        man.attach(0, 0, Load(Sword, man), null, false, true, null);
        int[] actions = [1, Slash, 0];
        void Round()
        {
            foreach (int action in actions)
            {
                man.setVisible(action != 0);
                man.setAnimate(action, false, true);
                for (int i = 0; i < 40; i++)
                {
                    Drive();
                }
            }
        }
        Round();
        Round();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Round();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
