/*
 * Checks how a character's action follows from the wishes passed to setActionForm, from forced
 * changes and from the passing of time. Most cases take a loaded man or a beast from the bench,
 * start an action and let Run advance clock and frames while a callback repeats the wish. Others
 * need no frames and read the action straight after the call. The last case measures that a
 * walking and fading character allocates nothing per frame.
 */
using orv3DEngine;
using Scenes.World;
using Xunit;
using static orv3DEngine.ORVPlayerCharacter;

namespace ClientTests;

public sealed class CharacterActionTests : CharacterBench
{
    [Theory]
    [InlineData(MOTION_IDLE, "sit", MOTION_SITDOWN, MOTION_SITTING)]
    [InlineData(MOTION_SITTING, "", MOTION_STANDUP, MOTION_IDLE)]
    [InlineData(MOTION_SITTING, "bow once", MOTION_STANDUP, MOTION_BOW, MOTION_IDLE)]
    [InlineData(MOTION_IDLE, "wave", MOTION_BYE, MOTION_BYE_IDLE, MOTION_BYE)]
    [InlineData(MOTION_ATK1, "battle", MOTION_ATK1, MOTION_ATW1)]
    [InlineData(MOTION_ATK7, "run", MOTION_ATK7, MOTION_RUN)]
    [InlineData(MOTION_CASTFIRE02, "", MOTION_CASTFIRE02, MOTION_FIRE02, MOTION_IDLE)]
    [InlineData(MOTION_JUMP2_START, "", MOTION_JUMP2_START, MOTION_JUMPING2)]
    [InlineData(MOTION_EMOTE_CLAP, "", MOTION_EMOTE_CLAP, MOTION_IDLE)]
    [InlineData(MOTION_DOWN, "run", MOTION_DOWN, MOTION_DEAD)]
    [InlineData(MOTION_FAKE_DOWN, "feign", MOTION_FAKE_DOWN, MOTION_FAKE_DEAD)]
    public void OneActionLeadsToTheNext(int first, string wish, params int[] expected)
    {
        ORVPlayerCharacter man = Man();
        // Sitting is started as a repeating action so that it lasts until the wish changes; the
        // others play once and lead on by themselves.
        man.changeAction(first, repeat: first == MOTION_SITTING, force: true);
        List<int> seen = [];
        Run(5, () =>
        {
            man.setActionForm(new ActionFormFlags
            {
                m_isSit = wish == "sit",
                m_isBow = wish == "bow once" && seen is [],
                m_isByeBye = wish == "wave",
                m_isBattle = wish == "battle",
                m_isWalk = wish == "run",
                m_isRun = wish == "run",
                m_isFeignDeath = wish == "feign",
            });
            // An action is recorded when it differs from the last one seen, so the expected row
            // lists changes and not frames. The callback runs before time advances, which lets the
            // first entry show the immediate answer to the wish.
            if (seen is [] || seen[^1] != man.getAction())
            {
                seen.Add(man.getAction());
            }
        });
        Assert.Equal(expected, seen);
    }

    [Theory]
    [InlineData(MOTION_ATK1, false)]
    [InlineData(MOTION_SKILL_SR_014, false)]
    [InlineData(MOTION_BACK_FLIP, true)]
    public void BeingHitInterruptsAllButAttacks(int action, bool interrupted)
    {
        ORVPlayerCharacter man = Troupe.Person(4, default);
        man.changeAction(action, repeat: false, force: false);
        // Even a forced change to the damage motion leaves attacks and the skill running, while
        // the back flip gives way.
        man.changeAction(MOTION_DAMAGE, repeat: false, force: true);
        Assert.Equal(interrupted ? MOTION_DAMAGE : action, man.getAction());
    }

    [Fact]
    public void ABeastDoesNotHangInAnActionThatItLacksAndMayGoAfterItHasLainDead()
    {
        ModelShelf.Stock(1004);
        ORVPlayerCharacter wolf = Troupe.Add(1004, default);
        Run(2);
        wolf.changeAction(MOTION_SELFIE, repeat: false, force: true);
        // The wolf has no such action, so within a few frames it must fall back to idle and not
        // wait for an end that never comes.
        Run(0.1, () => wolf.setActionForm(default));
        Assert.Equal(MOTION_IDLE, wolf.getAction());

        wolf.changeAction(MOTION_DOWN, repeat: false, force: true);
        Assert.False(wolf.checkNoCharaDelete(0));
        Run(3);
        // Three seconds after the fall the wolf has lain long enough for a wait of 1 but not for
        // one of 5. Directly after the fall even 0 is refused.
        Assert.True(wolf.checkNoCharaDelete(1));
        Assert.False(wolf.checkNoCharaDelete(5));
    }

    [Fact]
    public void AFormFromTheServerStandsAndMovesInItsOwnWay()
    {
        // One block, with two bytes more than this client knows.
        byte[] list = [0, 1, 0, 0, 0, 14, 0, 0, 0, 9, 0, 0, 0, MOTION_IDLING_SWIM, 0, 0, 0, MOTION_MOVE_SWIM, 7, 7];
        // The bytes read as big-endian numbers: a count of 1, a block length of 14, the id 9, the
        // standing motion and the moving motion. Id and motions take 12 bytes and the two extra
        // ones make 14, so a reader must skip by the length to stay in step.
        recvConstantMovementData(new(list, 0, list.Length));
        ORVPlayerCharacter man = Troupe.Person(4, default);
        ActionFormFlags swimming = new() { m_isConstantMovement = true, m_constantMovementId = 9 };

        man.setActionForm(swimming);
        Assert.Equal(MOTION_IDLING_SWIM, man.getAction());
        // The copy keeps id 9 and adds walking, which selects the second motion of the block.
        man.setActionForm(swimming with { m_isWalk = true });
        Assert.Equal(MOTION_MOVE_SWIM, man.getAction());
        Assert.True(isAttackMotion(MOTION_ATK1));
    }

    [Fact]
    public void AFrameOfWalkingAndFadingAllocatesNothing()
    {
        ORVPlayerCharacter man = Man();
        zq3d.Vector3D place = new();
        // The delegate and the vector are created before measuring starts, and the man is already
        // loaded, so the count covers the frames themselves.
        Action walk = () =>
        {
            place.add(3, 0, 0);
            man.setPos(place);
            man.setLOD(false);
            man.setActionForm(new ActionFormFlags { m_isWalk = true });
            man.fadeoutAlpha(nowZeroAlpha: false);
        };
        Assert.Equal(0, Garbage.Of(1, () => Run(5, walk)));
    }
}
