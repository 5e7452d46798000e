/*
 * Applies motions and turns to a character as soon as they arrive, without waiting for a record.
 * changeMotion finds the character, or lets Need make it, and changeMotionSub drops unwanted
 * motions, updates the casting state and plays the rest. When the dying motion results, Die marks
 * the character as dead and ends what hangs on it, such as the selection.
 */
using MotionFromType = yxMobile.GameDataSet.MotionFromType;
using MotionNotifyFlag = yxMobile.GameDataSet.MotionNotifyFlag;

namespace yxMobile;

/// <summary>Motions and turns of which the server tells between two images.</summary>
public sealed partial class DrawObjectManager
{
    /// <param name="needCharacterCreate">Makes a character of the last image that is not there yet.</param>
    public void changeMotion(int characterGroupId, int characterId, int motionNum, MotionNotifyFlag motionNotifyFlags, Vector3D? pos,
        MotionFromType motionFromType, bool needCharacterCreate)
    {
        if ((needCharacterCreate ? Need(characterGroupId, characterId) : getChara(characterGroupId, characterId)) is { } dobj)
        {
            changeMotionSub(dobj, motionNum, motionNotifyFlags, pos, motionFromType);
        }
    }

    public void changeMotionSub(DrawObjectManagerObject dobj, int motionNum, MotionNotifyFlag motionNotifyFlags, Vector3D? pos, MotionFromType motionFromType)
    {
        bool casts = GameDataSet.isCastingAction(motionNum);
        // True while the model still shows the motion that a skill gave it.
        bool showsSkill = dobj.m_motionFromType == MotionFromType.FROM_SKILL && dobj.getMotion() == dobj.m_motionNumImpl;
        bool ignored = ORVPlayerCharacter.isJumpingActionNo(motionNum) || (motionFromType == MotionFromType.FROM_AUTO_ATTACK && showsSkill);
        // Jumps are dropped, and so are automatic attacks that would cut off a skill's motion. A
        // casting motion gets through in either case.
        if (dobj.m_sprite is null || (ignored && !casts))
        {
            return;
        }
        bool stopsAtCast = (motionNotifyFlags & MotionNotifyFlag.STOP_AT_CAST) != 0;
        // Runs for each motion that gets this far, so one that is not a cast ends a running cast.
        dobj.setCasting(casts, stopsAtCast, casts ? "changeMotionSub.castAction" : "changeMotionSub.stopCast");
        dobj.setMotionNum(motionNum, motionFromType);
        Play(dobj, motionNum, repeat: casts);
        // An emote may use the dying motion without killing anybody.
        if (!casts && motionFromType != MotionFromType.FROM_EMOTE && dobj.getMotion() == ActionDying)
        {
            Die(dobj);
        }
    }

    /// <param name="rotate">Degrees.</param>
    public void changeRotate(int characterGroupId, int characterId, int rotate) => getChara(characterGroupId, characterId)?.setSyncRotate(rotate);

    private void Die(DrawObjectManagerObject dobj)
    {
        // The next record with 0 or fewer hit points then finds the character lying and does not
        // start its death again; one with 1 or more counts as a revival.
        dobj.m_hp = 0;
        dobj.m_condition |= DrawObjectManagerObject.PARAM_CONDITION_DEAD;
        ReportDeath(dobj);
        if (IsSelected(dobj))
        {
            // Asked before the selection goes, because the answer must tell of the time before
            // that.
            bool fought = Game.isBattleMode();
            LoseSelection();
            if (fought)
            {
                Walker.copyToInnerParam(Game.getRotate());
            }
        }
        Emotions.CharaStop(dobj.m_characterGroupId, dobj.m_characterId);
    }
}
