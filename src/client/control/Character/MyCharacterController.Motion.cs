/*
 * Copies the character's state onto its model and controls how fast, and whether, its motions
 * play. SetWalking records the result of a step, and Animate later sends that, together with the
 * status and the emote flags, to the model as one action form. Being stone or paused overrides the
 * recorded speed with 0 but does not erase it, so the motion goes on at the right speed
 * afterwards. The set of motions that forbid movement is also read by the step and jump code.
 */
namespace gameMainParts;

/// <summary>Shows on the model what the character does.</summary>
public sealed partial class MyCharacterController
{
    private const float BASE_MOTION_SPEED = 1, MOVE_MOTION_SPEED = 1.3f;

    /// <summary>The bit of the motions that play once which stands for the bow.</summary>
    private const int BowPlaysOnce = 0x10;

    /// <summary>The character cannot move during these motions.</summary>
    private static readonly HashSet<int> ms_dontMoveMotionMap =
    [
        ORVPlayerCharacter.MOTION_CASTFIRE, ORVPlayerCharacter.MOTION_CASTFIRE02,
        ORVPlayerCharacter.MOTION_SKILL_ATTACK01, ORVPlayerCharacter.MOTION_SKILL_ATTACK03, ORVPlayerCharacter.MOTION_SKILL_ATTACK04,
        ORVPlayerCharacter.MOTION_SKILL_ATTACK05, ORVPlayerCharacter.MOTION_SKILL_ATTACK06, ORVPlayerCharacter.MOTION_SKILL_ATTACK07,
    ];

    private float m_currentMotionSpeed = BASE_MOTION_SPEED;

    public bool isMyCharaDontMoveMotion => Game.m_myCharacter is { } model && isDontMoveMotionId(model.getAction());

    public static bool isDontMoveMotionId(int motionId) => ms_dontMoveMotionMap.Contains(motionId);

    /// <summary>
    /// Adding a motion that is already in the set, or removing one that is not, changes nothing.
    /// The set is static, and IsHeldByAction looks it up each time, so a change counts from the
    /// next step or jump.
    /// </summary>
    public static void setDontMoveMotionId(int motionId, bool dontMove) =>
        _ = dontMove ? ms_dontMoveMotionMap.Add(motionId) : ms_dontMoveMotionMap.Remove(motionId);

    /// <summary>A character turned to stone stays paused whatever is asked for.</summary>
    public void MyCharaMotionPause(bool isEmotePause, float motionSpeed)
    {
        bool paused = isEmotePause || Game.m_myStatus.isStone();
        float speed = paused ? 0 : motionSpeed;
        // The model is told both whether it is paused at all and whether an emote asked for it: a
        // stone character without an emote pause passes true, false and speed 0.
        Game.m_myCharacter?.MyCharaMotionPause(paused, isEmotePause, speed);
        Game.m_myCharacter?.setMotionSpeed(speed);
    }

    /// <summary>Ends a pause of the own motion: the character is idle again, for the other players too.</summary>
    public void RestoreMyCharaMoption()
    {
        Game.changeMyAction(0, true, Game.m_myStatus.isStone() ? 0 : BASE_MOTION_SPEED, false);
        MyCharaMotionPause(isEmotePause: false, BASE_MOTION_SPEED);
        Game.setMyMotionFromTypeNormal();
        // The dead do not report the idle motion to the others.
        if (!Game.isMyDead())
        {
            Requests.clientCharacterMotionNotify(0);
        }
    }

    /// <summary>A model that was made anew has no tag yet.</summary>
    private static void TagAsPlayer(ORVPlayerCharacter model)
    {
        // Without an engine object the pattern does not match and nothing is sent. SetStompSmoke
        // finds the character by this tag, and onTouch recognises the own character by it.
        if (model.getEngineObject() is { Tag: not SceneTags.Player })
        {
            model.sendMessageToCharacterLinkModel(new(LinkModel.MID.SetTag)
            {
                [LinkModel.PN.TagName] = SceneTags.Player,
                [LinkModel.PN.CharaID] = Game.m_myCharacterId,
                [LinkModel.PN.GroupID] = GameDataSet.OBJECT_GROUP_PC,
            });
        }
    }

    private void SetWalking(bool walks)
    {
        m_isWalk = walks;
        m_currentMotionSpeed = walks ? MOVE_MOTION_SPEED : BASE_MOTION_SPEED;
    }

    private void Animate(ORVPlayerCharacter model)
    {
        // Done before the form is built, so that the form reads the casting, sitting and waving
        // flags as they are after walking has ended those actions.
        if (m_isWalk)
        {
            EndIdleActions(Game);
        }
        PlayerDataSet status = Game.m_myStatus;
        // Either cause is enough: a pause set on the model itself, or stone.
        bool paused = model.isMyMotionPause() || status.isStone();
        // The two motions form one pattern, so the emote condition holds for both. Walking still
        // wins: the form below shows feigned death only while the character stands.
        bool emotesDeath = Game.m_myMotionFromType == GameDataSet.MotionFromType.FROM_EMOTE
            && Game.m_myMotionNum is ORVPlayerCharacter.MOTION_FAKE_DEAD or ORVPlayerCharacter.MOTION_FAKE_DOWN;
        model.setActionForm(new()
        {
            m_isWalk = m_isWalk,
            m_isRun = status.isRun(),
            m_isBattle = Game.isBattleMode(),
            m_isCast = Game.m_nowCasting,
            m_isSit = Game.isSitting(),
            m_isByeBye = Game.isByeBye(),
            m_isBow = Game.isBow(),
            m_isLongRangeAttack = Game.isLongRangeAttack(),
            m_isFeignDeath = !m_isWalk && (Game.isMyFeignDeath() || emotesDeath),
            m_isUnexpectedTwistAttack = Game.isUnexpectedTwistAttack(),
            m_isConstantMovement = status.isConstantMovement(),
            m_constantMovementId = status.constantMovementId,
            m_isMotionPause = paused,
        });
        model.setMotionSpeed(paused ? 0 : m_currentMotionSpeed);
        model.SetEnableStone(status.isStone());
        // A bow is shown once. The flag is reset only after the form has carried it to the model;
        // resetting it earlier would lose the bow, and leaving it set would ask for it again in
        // the next call.
        if (Game.isBow())
        {
            Game.addOneLoopMotion(BowPlaysOnce);
            Game.setBow(false);
        }
        model.setRotate((int)Game.getRotate()); // the model builds its pose from this angle whenever it is moved
        model.setPos(Game.m_myPos);
    }

    private static void EndIdleActions(GameDataSet game)
    {
        if (game.m_nowCasting)
        {
            game.stopCasting(false);
        }
        if (game.isSitting())
        {
            game.setSitting(false);
        }
        if (game.isByeBye())
        {
            game.setByeBye(false);
        }
    }
}
