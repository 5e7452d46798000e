/*
 * Checks what is seen and heard of a character: fading in, tint from map volumes, footsteps, mouth
 * and eyes. Each case sets up a model or man, advances frames with Run and reads the component
 * concerned. Effects that take time are sampled during the run or at points before and after their
 * end. The map case also sets static ambient state, which must be in place before the man is
 * loaded.
 */
using Engine;
using gameMainParts;
using orv3DEngine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class CharacterLookTests : CharacterBench
{
    [Theory]
    [InlineData(16, false)]
    [InlineData(32, true)]
    public void OthersFadeInAndTheOwnCharacterIsThereAtOnce(int group, bool atOnce)
    {
        ModelBehaviour model = new Node("model").Add(new ModelBehaviour { typeFlag = ModelBehaviour.Type.Player });
        model.AddParam<CharacterParam>().groupID = group;
        Run(0.1);
        // After 0.1 seconds group 16 is still below full alpha, while group 32 is already at 1.
        Assert.Equal(atOnce, model.getCharaCurrentAlpha() == 1);
        Run(0.5);
        Assert.Equal(1, model.getCharaCurrentAlpha());
    }

    [Fact]
    public void AMapsVolumesTintAndSetTheFootstepsWhileTheCharacterIsInside()
    {
        Node map = new("map") { Tag = "map" };
        // The volume's settings come from its name: 255_0_0 becomes the tint (1, 0, 0), and the 2
        // in the next name becomes the splash type.
        new Node("NULL_I_AMB_255_0_0", map) { Layer = 13 }.Add(new Collider { Kind = ColliderKind.Box, Size = new(100) });
        new Node("NULL_I_STOMP_2", map) { Layer = 16 }.Add(new Collider { Kind = ColliderKind.Box, Size = new(100) });
        // The volumes must exist before this call, which collects them for the ambient lookup.
        ModelBehaviour.CharaAmbient.SetMapCollider();
        ModelBehaviour.CharaAmbient.SetGlobalColor(Colour.White);
        ORVPlayerCharacter man = Man();
        ModelBehaviour.CharaAmbient ambient = man.getEngineObject()!.Get<ModelBehaviour>()!.charaAmbient!;
        StompSmoke steps = man.getStompSmokeComponent()!;
        // Grass is reported while the man stands inside the volume, and the volume wins with a
        // splash.
        steps.SetAttribute(GroundAttribute.Grass);
        Assert.Equal((new Colour(1, 0, 0), StompType.SPLASH), (ambient.m_current, steps.m_currentType));

        // The boxes measure 100 around the origin, so 500 is well outside both.
        man.setPos(new(500, 0, 0));
        Run(0.2);
        // Green goes from 0 in the red tint to 1 in white. A value in between shows that the tint
        // fades and does not jump.
        Assert.InRange(ambient.m_current.G, 0.1f, 0.6f);
        Run(1);
        steps.SetAttribute(GroundAttribute.Grass);
        Assert.Equal((Colour.White, StompType.GRASS), (ambient.m_current, steps.m_currentType));
    }

    /// <summary>
    /// Each channel is taken to the nearest tenth: 0.04, 0.96 and 0.5 count as 0, 10 and 5 tenths,
    /// which is water. A green of 0.75 fits no ground and gives None.
    /// </summary>
    [Theory]
    [InlineData(0.04f, 0.96f, 0.5f, GroundAttribute.Water)]
    [InlineData(0, 0.75f, 1, GroundAttribute.None)]
    [InlineData(1, 1, 0, GroundAttribute.Wood)]
    public void PixelsTellTheGroundInTenths(float r, float g, float b, GroundAttribute ground) =>
        Assert.Equal(ground, StompSmoke.GetGroundAttributeMapFromColor(new(r, g, b)));

    [Fact]
    public void WalkingPlaysTheSoundOfTheGround()
    {
        ORVPlayerCharacter man = Troupe.Person(4, default);
        man.findLinkModel()!.setID(7, 1);
        Run(4);
        StompSmoke steps = man.getStompSmokeComponent()!;
        steps.SetAttribute(GroundAttribute.Wood);
        man.changeAction(ORVPlayerCharacter.MOTION_WALK, repeat: true, force: false);
        HashSet<int> heard = [];
        // A step sound may be shorter than the run, so the playing sources are gathered in every
        // frame. A source's index equals the ground's enum value, and a single entry shows that no
        // other ground was heard.
        Run(1, () => heard.UnionWith(steps.m_audioSource!.Index().Where(static s => s.Item?.Playing == true).Select(static s => s.Index)));
        Assert.Equal([(int)GroundAttribute.Wood], heard);
    }

    [Fact]
    public void TheMouthMovesForTheLengthOfALineAndPausedEyesStayOpen()
    {
        ORVPlayerCharacter man = Man();
        zq3d.LinkModel link = man.findLinkModel()!;
        Material mouth = link.engineObject!.GetBelow<CharacterAnimationMouth>()!.m_material!, eye = link.m_cacheAnimEye!.m_materialLeft!;
        // Runs the full time and remembers whether the texture was shifted in any frame, so a
        // brief movement is not missed.
        bool Moves(Material material, double seconds)
        {
            bool moved = false;
            Run(seconds, () => moved |= material.GetOffset("_MainTex") != default);
            return moved;
        }
        man.startSpeak(0.2f, 0.1f);
        Assert.True(Moves(mouth, 0.3));
        Assert.False(Moves(mouth, 1));

        // Blinks are sparse, hence the long window. Seeing one first gives meaning to the paused
        // check, which expects none in 30 seconds.
        Assert.True(Moves(eye, 60));
        man.MotionPause(true, 0);
        Assert.False(Moves(eye, 30));
    }
}
