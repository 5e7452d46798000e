/*
 * Decides whether a character may begin a motion, and starts it with its turn, cast effect and
 * sounds. startCharacterMotion is the way in. It sends the own character to StartOwnMotion, which
 * works on the state in Game, and changes others through Objects, followed by ShowPlayerCast or
 * ShowMonsterCast and PlayMotionSounds. The running cast's effect type and sound are kept on the
 * draw object, so that a later motion can end what an earlier one began. StartPlainMotion is the
 * short way in, without effect or sound.
 */
using static orv3DEngine.ORVPlayerCharacter;
using MotionFromType = yxMobile.GameDataSet.MotionFromType;
using MotionNotifyFlag = yxMobile.GameDataSet.MotionNotifyFlag;

namespace gameMainParts;

/// <summary>Starts a character's motion, with the effect and the sound of a cast.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>Milliseconds after which the effect of a cast ends, should no other motion follow.</summary>
    private const int LongestCastEffect = 15000;

    /// <summary>A skill's motion is safe from the plain attack for this many frames, even before the model plays it.</summary>
    private const int SkillMotionFrames = 6;
    /// <summary>
    /// Stands both for a motion without a cast effect and for a draw object with none running, so
    /// it must differ from the real effect types.
    /// </summary>
    private const int NoCastEffect = 0;

    public bool isDamageMotionNum(int motionNum) => ORVPlayerCharacter.isDamageMotionNum(motionNum);

    [Spare]
    public bool isCounterMotionNum(int motionNum) => ORVPlayerCharacter.isCounterMotionNum(motionNum);

    /// <param name="pos">Null for where it stands.</param>
    /// <param name="needCharacterCreate">Makes a character that is not shown yet.</param>
    /// <param name="vEffectScale">Percent.</param>
    public void startCharacterMotion(int characterGroupId, int characterId, int motionNum, Vector3D? pos, int rotate, MotionNotifyFlag motionNotifyFlags,
        MotionFromType motionFromType, bool needCharacterCreate, PlaySE_ID castSoundEffectId, int vEffectId, int vEffectScale, PlaySE_ID forceSoundEffectId)
    {
        if (IsMe(characterGroupId, characterId))
        {
            // A refused motion also loses the extra effect at the end of this method.
            if (!StartOwnMotion(motionNum, motionFromType, castSoundEffectId, forceSoundEffectId))
            {
                return;
            }
        }
        else
        {
            bool isPlayer = characterGroupId == Player;
            DrawObjectManagerObject? dobj = Objects.getObject(characterGroupId, characterId);
            // Read before changeMotion overwrites it, since ShowPlayerCast needs it to know which
            // effect to stop. A character that is not there counts as idle.
            int before = dobj?.getMotion() ?? MOTION_IDLE;
            // A player who is down stays down, unless an emote laid it there. Other characters
            // leave neither death nor lying down through this method.
            if (isPlayer ? before == MOTION_DOWN && dobj!.m_motionFromType != MotionFromType.FROM_EMOTE : before is MOTION_DEAD or MOTION_DOWN)
            {
                return;
            }
            // A flinch must not break off a cast or a skill: during MOTION_CAST it is dropped,
            // during MOTION_RUN it plays. The turn and the sounds below follow in both cases. A
            // flinch alone does not create a missing character, save for a player's emote.
            if (!isDamageMotionNum(motionNum) || (isPlayer && motionFromType == MotionFromType.FROM_EMOTE) || (dobj is not null && IsInterruptible(before)))
            {
                Objects.changeMotion(characterGroupId, characterId, motionNum, motionNotifyFlags, pos, motionFromType, needCharacterCreate);
                // changeMotion may just have created the character, so it is looked up again for
                // the steps below.
                dobj ??= Objects.getObject(characterGroupId, characterId);
            }
            if (dobj is not null)
            {
                Objects.changeRotate(characterGroupId, characterId, !isPlayer && isAttackMotion(motionNum) ? TowardsTarget(dobj, rotate) : rotate);
                if (isPlayer)
                {
                    ShowPlayerCast(dobj, motionNum, before);
                }
                else
                {
                    ShowMonsterCast(dobj, motionNum);
                }
                PlayMotionSounds(dobj, castSoundEffectId, forceSoundEffectId);
            }
        }
        if (vEffectId > 0 && vEffectScale > 0)
        {
            startEffect3D(vEffectId, vEffectScale, PlaySE_ID.None, characterGroupId, characterId, UntilItEnds);
        }
    }

    /// <summary>The motions that a flinch may cut short.</summary>
    private static bool IsInterruptible(int motion) => motion
        is MOTION_IDLE or MOTION_WALK or MOTION_RUN or MOTION_ATW1 or MOTION_ATW2 or MOTION_ATW3 or MOTION_ATW4 or MOTION_ATW5 or MOTION_IDLING_LEFT_SHIELD;

    /// <summary>
    /// Serves for the new motion, to choose the effect to start, and for the one before, to find
    /// the effect to stop.
    /// </summary>
    private static int CastEffectOf(int motion) => motion switch
    {
        MOTION_CAST or MOTION_CAST02 => CL_EFFECT_TYPE_CAST_PLAYER_ATTACK,
        MOTION_SKILL01 => CL_EFFECT_TYPE_CAST_PLAYER_MAGIC,
        MOTION_SKILL03 => CL_EFFECT_TYPE_CAST_PLAYER_ASSIST,
        MOTION_CASTBURST => CL_EFFECT_TYPE_CAST_BURST,
        _ => NoCastEffect,
    };

    /// <summary>Where the character stands and as it is turned, without sound or effect.</summary>
    private void StartPlainMotion(int group, int id, int motion, MotionNotifyFlag flags, MotionFromType from) =>
        startCharacterMotion(group, id, motion, pos: null, (int)getCharacterRotate(group, id), flags, from, needCharacterCreate: false,
            PlaySE_ID.None, vEffectId: 0, vEffectScale: 100, PlaySE_ID.None);

    /// <returns>False when the motion is refused.</returns>
    private bool StartOwnMotion(int motion, MotionFromType from, PlaySE_ID castSound, PlaySE_ID forcedSound)
    {
        if (isJumpingActionNo(motion) || Game.m_myMotionNum == MOTION_DOWN)
        {
            return false;
        }
        // A transformed character whose model is neither MODEL_MAN nor MODEL_WOMAN plays
        // MOTION_ATK1 instead. The tests below and Game then see the replaced number.
        if (Game.m_myTransformModelFlag && motion == MOTION_SKILL_ATTACK01 && Game.m_myModelId is not (MODEL_MAN or MODEL_WOMAN))
        {
            motion = MOTION_ATK1;
        }
        bool flinches = isDamageMotionNum(motion);
        if (flinches)
        {
            // A flinch does not break the own cast, and this is asked first so that a refusal here
            // leaves sitting untouched. A refusal for a running attack comes after the character
            // has stood up.
            if (Game.isCasting())
            {
                return false;
            }
            Game.setSitting(false);
            if (Game.m_myAttackMotionGo && isAttackMotion(Game.m_myMotionNum))
            {
                return false;
            }
        }
        // The plain attack may not cut off a skill. The frame count covers the time before the
        // model takes up the new motion: set in frame 100, it is protected up to frame 105, and
        // from 106 only while the model really plays it.
        if (from == MotionFromType.FROM_AUTO_ATTACK && Game.m_myMotionFromType == MotionFromType.FROM_SKILL
            && (Game.m_myCharacter?.getAction() == Game.m_myMotionNum || FrameTime.Count - Game.m_myMotionSetFrameCount < SkillMotionFrames))
        {
            return false;
        }

        // An attack turns the character to its target. A flinch does so only in easy pad mode
        // without auto run, and in first person view neither does.
        bool turns = isAttackMotion(motion) || (flinches && PlayerControlData.IsEasyPadMode && Game.getAutoRunMode() == GameDataSet.AUTORUNMODE_NONE);
        if (turns && Game.m_viewMode != GameDataSet.VIEWMODE_FPV && Objects.getObject(Game.m_nowTargetGroup, Game.m_nowTargetId) is { } target)
        {
            Game.lookAtTarget(target, force: false);
        }
        Game.StartAttackMotion();
        Game.setMyMotionNum(motion, from);
        if (GameDataSet.isCastingAction(motion))
        {
            // The motion has been set just above, so casting is told not to change it.
            Game.startCasting(changeMotion: false, castMotion: 0, castSound, skillDataSet: null);
        }
        if (forcedSound > PlaySE_ID.None)
        {
            Sounds.Play3DSEForSkill((int)forcedSound, null);
        }
        return true;
    }

    /// <summary>
    /// Keeps the given rotation when there is no target group, no valid id or no known position.
    /// The cast drops the fraction: 90.7 degrees become 90.
    /// </summary>
    private int TowardsTarget(DrawObjectManagerObject dobj, int rotate) =>
        dobj.m_targetGroupId != 0 && ORVMobileTypes.IsValidCharacterId(dobj.m_targetCharacterId)
        && getCharacterPos(dobj.m_targetGroupId, dobj.m_targetCharacterId) is { } target ? (int)dobj.calcLookAtTargetRotate(target, rotate) : rotate;

    private void ShowMonsterCast(DrawObjectManagerObject dobj, int motion)
    {
        if (motion == MOTION_CAST)
        {
            StartCastEffect(dobj, motion, CL_EFFECT_TYPE_CAST_MONSTER);
        }
        else if (isAttackMotion(motion) || dobj.m_castAnimTimer < 1)
        {
            // A motion that is no attack leaves the cast effect and its sound running while the
            // cast timer is at 1 or more, so a flinch does not end the show of a cast.
            stopEffect3D_CLType(CL_EFFECT_TYPE_CAST_MONSTER, dobj.m_characterGroupId, dobj.m_characterId);
            dobj.stopCastingSE();
        }
    }

    /// <summary>
    /// Starts the effect of a cast, or ends the one before. A burst has an effect type but is not
    /// started here: it takes the last branch, like a motion without a cast.
    /// </summary>
    private void ShowPlayerCast(DrawObjectManagerObject dobj, int motion, int before)
    {
        if (!Game.isDispSkillEffect(dobj.m_characterId))
        {
            dobj.stopCastingSE();
        }
        else if (CastEffectOf(motion) is not (NoCastEffect or CL_EFFECT_TYPE_CAST_BURST) and var type)
        {
            StartCastEffect(dobj, motion, type);
        }
        else
        {
            dobj.stopCastingSE();
            // The motion before names the effect to stop: from MOTION_SKILL01 to MOTION_RUN it is
            // CL_EFFECT_TYPE_CAST_PLAYER_MAGIC. If that motion had none, because another came in
            // between, the type kept on the object is used.
            stopEffect3D_CLType(CastEffectOf(before) is not NoCastEffect and var last ? last : dobj.m_castingEffect3dClType, Player, dobj.m_characterId);
            dobj.m_castingEffect3dClType = NoCastEffect;
        }
    }

    private void StartCastEffect(DrawObjectManagerObject dobj, int motion, int clEffectType)
    {
        dobj.m_sprite?.setLastCastAction(motion);
        overwriteStartEffect3D_CLType(clEffectType, dobj.m_characterGroupId, dobj.m_characterId, LongestCastEffect);
        // Kept so that ShowPlayerCast can still find the effect after other motions have passed.
        dobj.m_castingEffect3dClType = clEffectType;
    }

    private void PlayMotionSounds(DrawObjectManagerObject dobj, PlaySE_ID castSound, PlaySE_ID forcedSound)
    {
        // The same sound is not started again while it plays, so repeated notices of one cast do
        // not make it stutter. Once it has ended, the same id plays anew.
        if (castSound > PlaySE_ID.None && (dobj.m_castingSoundId != castSound || !Sounds.IsPlayingByPlayId(dobj.m_castingSoundPlayId)))
        {
            // Comes before the two assignments, which overwrite what is known of the old sound.
            dobj.stopCastingSE();
            dobj.m_castingSoundId = castSound;
            dobj.m_castingSoundPlayId = Sounds.Play3DSEForSkill((int)castSound, dobj.getTransform());
        }
        if (forcedSound > PlaySE_ID.None)
        {
            // Plays on top of the cast's sound and is not noted on the object, so it does not
            // count in the test above.
            Sounds.Play3DSEForSkill((int)forcedSound, dobj.getTransform());
        }
    }
}
