/*
 * Turns a set of flags into one action request, judged against the action that is playing. A pause
 * is handled first, then MayInterrupt decides whether the current action can be left at all. After
 * that the first matching branch wins: walk, cast, battle, bow, sit, getting up, and only then
 * GoOn and Rest. m_currentActionNo drives these choices, while m_standNextAct carries an action
 * over from one request to a later one.
 */
namespace orv3DEngine;

/// <summary>Chooses the action that fits what the character is about. Owners ask for it in every frame.</summary>
public sealed partial class ORVPlayerCharacter
{
    private const int NoAction = -1;
    /// <summary>
    /// Time into MOTION_CASTCANCEL after which walking may cut it short.
    /// </summary>
    private const float CastCancelSeconds = 0.2f;
    /// <summary>
    /// How long MOTION_BYE_IDLE lasts before the next wave.
    /// </summary>
    private const float WavePauseSeconds = 2;

    /// <summary>Follows standing up; -1 for none.</summary>
    public int m_standNextAct = NoAction;

    /// <summary>The form that was looked up last.</summary>
    public int m_constantMovementId;
    /// <summary>
    /// Outlives the form: a request without the constant movement flag leaves it as it is, and the
    /// sitting test in setActionForm still reads it.
    /// </summary>
    public ConstantMovementData? m_constantMovementData;

    public void setActionForm(bool isLongRangeAttack, bool isUnexpectedTwistAttack) => setActionForm(new ActionFormFlags
    {
        m_isBattle = true,
        m_isLongRangeAttack = isLongRangeAttack,
        m_isUnexpectedTwistAttack = isUnexpectedTwistAttack,
    });

    [Spare]
    public void setActionForm(bool isWalk, bool isRun, bool isBattle, bool isCast, bool isSit, bool isByeBye, bool isBow, bool isLongRangeAttack,
        bool isFeignDeath, bool isUnexpectedTwistAttack, bool isMotionPause, bool isConstantMovement, int constantMovementId) =>
        setActionForm(new ActionFormFlags
        {
            m_isWalk = isWalk,
            m_isRun = isRun,
            m_isBattle = isBattle,
            m_isCast = isCast,
            m_isSit = isSit,
            m_isByeBye = isByeBye,
            m_isBow = isBow,
            m_isLongRangeAttack = isLongRangeAttack,
            m_isFeignDeath = isFeignDeath,
            m_isUnexpectedTwistAttack = isUnexpectedTwistAttack,
            m_isMotionPause = isMotionPause,
            m_isConstantMovement = isConstantMovement,
            m_constantMovementId = constantMovementId,
        });

    public void setActionForm(ActionFormFlags flags)
    {
        if (flags.m_isMotionPause)
        {
            MotionPause(true, motionSpeed: 0);
            return;
        }
        // The first request without the pause flag restores normal speed and then goes on to
        // choose an action in the same call.
        if (m_isPause)
        {
            MotionPause(false, motionSpeed: 1);
        }
        if (m_character is not { } body || !MayInterrupt(body, flags))
        {
            return;
        }
        int current = m_currentActionNo;
        // Must come before the sitting test, because FormOf renews m_constantMovementData. If the
        // form's idle motion is MOTION_SITTING and that is playing, sits is false and the
        // character can go to another action without MOTION_STANDUP.
        ConstantMovementData? form = FormOf(flags);

        // A form may stand by sitting: then there is nothing to get up from.
        bool sits = current is MOTION_SITDOWN or MOTION_SITTING && current != (m_constantMovementData?.m_idleMotionId ?? MOTION_IDLING_MAPBUFF);
        if (flags.m_isWalk)
        {
            // A jump is kept while walking. Otherwise the form's moving motion comes first, and
            // only human models run.
            if (!isJumpingActionNo(current))
            {
                Repeat(form?.m_movingMotionId ?? (flags.m_isRun && isHumanModel() ? MOTION_RUN : MOTION_WALK));
            }
        }
        else if (flags.m_isCast)
        {
            Repeat(getLastCastAction());
        }
        else if (flags.m_isBattle)
        {
            // Long range wins when both flags are set.
            Repeat(flags.m_isLongRangeAttack ? MOTION_ATW4 : flags.m_isUnexpectedTwistAttack ? MOTION_ATW5 : MOTION_ATW1);
        }
        else if (flags.m_isBow)
        {
            // A seated character gets up first and the bow is stored. When a later request has no
            // flags and MOTION_STANDUP has ended, Rest plays the stored bow.
            m_standNextAct = sits ? MOTION_BOW : m_standNextAct;
            Once(sits ? MOTION_STANDUP : MOTION_BOW);
        }
        else if (flags.m_isSit)
        {
            // Sitting down plays once; when it has ended, the next request switches to the
            // repeating MOTION_SITTING.
            bool down = current == MOTION_SITTING || (current == MOTION_SITDOWN && isActionEnd());
            changeAction(down ? MOTION_SITTING : MOTION_SITDOWN, repeat: down, force: false);
        }
        else if (sits)
        {
            Once(MOTION_STANDUP);
        }
        else if (!GoOn(current))
        {
            Rest(current, flags, form?.m_idleMotionId ?? MOTION_IDLE);
        }
    }

    private bool MayInterrupt(Model body, in ActionFormFlags flags)
    {
        // Idling counts as repeating, so it can be interrupted at any moment.
        m_currentActionRepaet |= m_currentActionNo == MOTION_IDLE;
        // Dead, down and character-making actions are never left from here. A cast cancel at 0.3
        // seconds gives way to walking; at 0.1 it falls to the last case, which demands a
        // repeating or finished action. Feigned death does so too once its flag is gone.
        return m_currentActionNo switch
        {
            MOTION_FAKE_DEAD or MOTION_FAKE_DOWN when flags.m_isFeignDeath => false,
            MOTION_DEAD or MOTION_DOWN or MOTION_UNADARE or MOTION_CHARAMAKE => false,
            MOTION_SITDOWN or MOTION_STANDUP or MOTION_BYE => true,
            MOTION_CASTCANCEL when flags.m_isWalk && body.getAnimatedTime() > CastCancelSeconds => true,
            _ => m_currentActionRepaet || isActionEnd(),
        };
    }

    private ConstantMovementData? FormOf(in ActionFormFlags flags)
    {
        if (!flags.m_isConstantMovement)
        {
            return null;
        }
        m_constantMovementId = flags.m_constantMovementId;
        return m_constantMovementData = findConstantMovementData(m_constantMovementId);
    }

    /// <summary>Actions that stay, or that lead into another by themselves.</summary>
    /// <returns>False when the character is free to rest.</returns>
    private bool GoOn(int current)
    {
        switch (current)
        {
            // In the air the action stays as it is; landing has to be requested by other means
            // than these flags.
            case MOTION_TREASURE_BOX_OPENED or MOTION_JUMPING or MOTION_JUMPING2:
                return true;
            case MOTION_CASTFIRE or MOTION_CASTFIRE02:
                Once(current == MOTION_CASTFIRE ? MOTION_FIRE : MOTION_FIRE02);
                return true;
            case MOTION_JUMP_START or MOTION_JUMP2_START:
                if (isActionEnd())
                {
                    Repeat(current == MOTION_JUMP_START ? MOTION_JUMPING : MOTION_JUMPING2);
                }
                return true;
            default:
                // Standing up and bowing play to their end before the character may rest.
                return current is MOTION_STANDUP or MOTION_BOW && !isActionEnd();
        }
    }

    private void Rest(int current, in ActionFormFlags flags, int stand)
    {
        // Waving alternates: MOTION_BYE plays to its end, MOTION_BYE_IDLE repeats for two seconds,
        // then MOTION_BYE starts again.
        if (flags.m_isByeBye)
        {
            if (current == MOTION_BYE && isActionEnd())
            {
                Repeat(MOTION_BYE_IDLE);
            }
            else if (current != MOTION_BYE_IDLE || getAnimatedTime() >= WavePauseSeconds)
            {
                Once(MOTION_BYE);
            }
        }
        else if (flags.m_isFeignDeath)
        {
            Repeat(MOTION_FAKE_DEAD);
        }
        else if (m_standNextAct == NoAction || isCurrentEmotionAction())
        {
            Repeat(stand);
        }
        else
        {
            // The stored action is cleared once requested, so it follows only one standing up. A
            // bow plays once; anything else repeats.
            changeAction(m_standNextAct, repeat: m_standNextAct != MOTION_BOW, force: false);
            m_standNextAct = NoAction;
        }
    }
}
