/*
 * Keeps the player's target and the casts of the player and of others in step with the server.
 * TakeTarget selects an object, tells the player about it and may start the auto attack. For other
 * characters, TakeOthersCast stores skill id and casting id on the character, and EndOthersCast
 * later compares them before it ends anything. For the player, TakeStartedCast sets the cast
 * going, and the cancel and finish handlers check it with IsOwnCast before calling EndOwnCast. The
 * ids are thus what ties a closing message to its cast.
 */
namespace yxMobile;

/// <summary>Targets, casting, and who hates the player.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToFights(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_CHANGE_TARGET_NOTIFY, TakeTarget);
        addProtocolFuncMap(rm, SV_USEDSKILLINFO_NOTIFY, TakeOthersCast);
        addProtocolFuncMap(rm, SV_CANCEL_USE_SKILL_NOTIFY, TakeCancelledCast);
        addProtocolFuncMap(rm, SV_START_CASTING_SKILL_NOTIFY, TakeStartedCast);
        addProtocolFuncMap(rm, SV_EXEC_SKILL_CAST_FINISH_NOTIFY, TakeFinishedCast);
        addProtocolFuncMap(rm, SV_MY_HATE_LIST_NOTIFY, TakeHate);
        // A byte of 1 passes true, and any other value false.
        addProtocolFuncMap(rm, SV_CHANGE_MOVE_SPEED_NOTIFY, static (game, body) => game.setChangeSpeed(body.readInt8() == 1));
    }

    /// <summary>The server chooses whom the player fights.</summary>
    private void TakeTarget(GameDataSet game, BinaryAdapter body)
    {
        const int assistAttack = 18;
        int reason = body.readInt32();
        int group = body.readInt32();
        int id = body.readInt32();
        string who = body.readString16S();
        string whom = body.readString16S();
        // Group 0 stands for no target, so nothing is looked up. Otherwise a known object is
        // preferred and creating one is the second choice; that can give null too, which the
        // branches below rely on.
        DrawObjectManagerObject? target = group == 0 ? null : Objects.getObject(group, id) ?? Objects.forceCreateStageObject(group, id);
        if (group == 0)
        {
            Tell(game, Texts.BOSS_TARGET_LOST, "<TARGET>", who, 255, 0, 0);
            Objects.setSelect(0, 0, true);
        }
        else if (target is not null)
        {
            Objects.setSelect(target.m_characterGroupId, target.m_characterId, true);
            Tell(game, Texts.BOSS_TARGET_NOW, "<TARGET>", whom, 0, 255, 255);
        }
        else if (IsMe(game, group, id))
        {
            // Comes after the test for a found object, so this text appears only if the player is
            // the target and no object for the player could be had.
            Tell(game, Texts.BOSS_TARGET_SELF, "<NAME>", who, 255, 255, 255);
        }
        else
        {
            // Without a name there is nothing to put in place of <TARGET>, so an empty one picks
            // the other text.
            Tell(game, whom.Length == 0 ? Texts.BOSS_NEXT_NOT_IN_SIGHT : Texts.BOSS_TARGET_NOT_IN_SIGHT, "<TARGET>", whom, 255, 255, 0);
        }
        // Read again after the branches, since two of them change the selection. In the other two
        // it is whatever was selected before the message.
        DrawObjectManagerObject? selected = Objects.getSelect();
        if (game.updateTarget(selected, Objects.isUserSelect(), Targets.isEnableActionRange(), Targets.isEnableAttack()))
        {
            Controls.onChangedTarget();
        }
        // Needs a real object as well as reason 18: an assist on a target that couldn't be found
        // or created doesn't start an attack.
        if (reason == assistAttack && target is not null)
        {
            game.startAutoAttack(MyCharacterController.isFirstAutoAttackDist(selected, game.m_myPos, game.getWalkSpeed(), game.isLongRangeAttack()));
        }
    }

    /// <summary>
    /// Puts the name into the text and posts it as a system message in the given colour. A text
    /// that lacks the placeholder is shown unchanged.
    /// </summary>
    private static void Tell(GameDataSet game, string message, string place, string name, int r, int g, int b)
    {
        const int ofFights = 1000;
        game.addMessage(new(CMessageWindow.MESSAGETYPE_SYSTEM, ofFights, CMessageWindow.TARGETDISP_ALL,
            message.Replace(place, name), r, g, b));
    }

    /// <summary>Another character begins to cast.</summary>
    private void TakeOthersCast(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        int time = body.readInt32();
        string skill = body.readString8S();
        (int range, int place) = body.leftSize() >= 1 ? (body.readInt16(), body.readInt16()) : (0, 0);
        body.skipInt16();
        (int skillId, int castingId) = body.leftSize() >= 1 ? (body.readInt32(), body.readInt32()) : (0, 0);
        // Range, place, ids and flags may be missing at the end of the body and then count as 0,
        // so without flags setStopAtCast gets false.
        int flags = body.leftSize() >= 1 ? body.readInt32() : 0;
        // A character that getChara doesn't find is passed over, and nothing of its cast is kept
        // for later.
        if (Objects.getChara(group, id) is { } other)
        {
            (other.m_castTime, other.m_castSkillName, other.m_castAnimTimer) = (time, skill, JavaSystem.currentTimeMillisStatic());
            (other.m_castEffectRange, other.m_castEffectPos) = (range, new(place, 0, place));
            (other.m_castSkillId, other.m_castSkillCastingId) = (skillId, castingId);
            // Looks at the lowest bit alone: flags of 5 give true, flags of 4 give false.
            other.setStopAtCast((flags & 1) != 0, nameof(TakeOthersCast));
        }
    }

    private void TakeCancelledCast(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        int skillId = body.readInt32();
        int castingId = body.readInt32();
        // The request number is optional; -1 marks its absence and, unlike 0, passes the first
        // half of the test below.
        int number = body.leftSize() >= 1 ? body.readInt32() : -1;
        if (!IsMe(game, group, id))
        {
            EndOthersCast(group, id, skillId, castingId);
            return;
        }
        // Runs for any cancel that names the player, before it is known whether the cast itself is
        // the current one.
        game.m_MainUI.m_shortcutManager2.stopShortcutSkillRecast(skillId);
        // The && binds tighter than the ||. A request number of 7 that equals m_skillCastingReqNo
        // ends the cast without a look at the skill; a number of 0 never does so, and the ids must
        // match instead.
        if (number != 0 && number == game.m_skillCastingReqNo || IsOwnCast(game, skillId, castingId))
        {
            EndOwnCast(game);
        }
    }

    private void TakeFinishedCast(GameDataSet game, BinaryAdapter body)
    {
        // The group takes four bytes here but one byte in the other cast messages, so their
        // reading code can't simply be shared.
        int group = body.readInt32();
        int id = body.readInt32();
        int skillId = body.readInt32();
        int castingId = body.readInt32();
        if (!IsMe(game, group, id))
        {
            EndOthersCast(group, id, skillId, castingId);
        }
        else if (IsOwnCast(game, skillId, castingId))
        {
            EndOwnCast(game);
        }
    }

    /// <summary>The server has begun the cast that the player asked for.</summary>
    private static void TakeStartedCast(GameDataSet game, BinaryAdapter body)
    {
        const int shortest = 3; // milliseconds that are worth a bar
        int group = body.readInt8();
        int id = body.readInt32();
        int skillId = body.readInt32();
        int castingId = body.readInt32();
        // The order counts: setSkillCastingInstanceId is called for the player alone, and the
        // skill is looked up only after that call returns true.
        if (IsMe(game, group, id) && game.setSkillCastingInstanceId(skillId, castingId) && game.getSkillDataSetFromAll(skillId) is { } skill)
        {
            // The | keeps a flag that is already set, so this can switch casting on but not off. A
            // casting time of 3 switches it on and one of 2 doesn't, nor does any skill with
            // m_isAttackAtCast.
            game.setIsCasting(game.m_nowCasting | (!skill.m_isAttackAtCast && skill.m_castingTime >= shortest));
            game.setCastSkill(skill);
        }
    }

    /// <summary>Until the server has named the cast, any of the same skill is it.</summary>
    private static bool IsOwnCast(GameDataSet game, int skillId, int castingId) =>
        skillId == game.m_skillCastId && (game.m_skillCastingInstanceId == 0 || castingId == game.m_skillCastingInstanceId);

    private static void EndOwnCast(GameDataSet game)
    {
        game.stopCasting(false);
        game.clearCastingStatus();
    }

    private void EndOthersCast(int group, int id, int skillId, int castingId)
    {
        // Both ids must match, so a late message about an earlier cast doesn't end a newer one of
        // the same character.
        if (Objects.getChara(group, id) is not { } other || other.m_castSkillId != skillId || other.m_castSkillCastingId != castingId)
        {
            return;
        }
        other.m_castAnimTimer = 0;
        other.stopCastingSE();
        // A type of 0 means no effect is running. It is set back to 0 after the stop, so a second
        // message for the same cast doesn't stop the effect twice.
        if (other.m_castingEffect3dClType != 0)
        {
            Attacks.stopEffect3D_CLType(other.m_castingEffect3dClType, group, id);
            other.m_castingEffect3dClType = 0;
        }
    }
}
