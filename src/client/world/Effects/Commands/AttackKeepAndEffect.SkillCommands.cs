/*
 * Decides whether a skill or attack command may start now, and shows its cast or motion on the
 * client at once. A skill enters through notifySkillUse; if the player must first choose a target,
 * that method opens a window, and the choice arrives in skillUseFromSubTarget. Both ask
 * WaitsForCast when another skill is being cast and MayAimAt before a target is used, then call
 * BeginCast. The running cast is read from Game.m_skillCastId, so these tests have to come before
 * BeginCast. notifyAttackMode is separate and handles automatic attacks and a local preview blow.
 */
namespace gameMainParts;

/// <summary>The action commands of a fight. A cast begins here, before the server has agreed to it.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>
    /// Looked up anew at each use, so it follows the selection; it is null when nothing is
    /// selected.
    /// </summary>
    private static DrawObjectManagerObject? SelectedObject => Objects.getSelect();

    /// <summary>The player has picked the target of a skill.</summary>
    public void skillUseFromSubTarget(Vector3D pos, int jumpCounter, int actionGroupId, int actionId, int actionParam, int targetGroup, int targetId)
    {
        var use = new SkillUse(pos, jumpCounter, actionGroupId, actionId, actionParam, targetGroup, targetId);
        SkillDataSet? skill = Game.getSkillDataSetFromAll(actionId);
        // The order matters because WaitsForCast can show a refusal or stack the skill. It runs
        // only while another skill is being cast, and when it returns true the target is not
        // checked, so no second message appears.
        if ((IsCastingAnother(Game, actionId) && WaitsForCast(Game, use, skill)) || !MayAimAt(Game, targetGroup, targetId))
        {
            return;
        }
        Game.lookAtTarget(Objects.getObject(targetGroup, targetId), force: false);
        BeginCast(Game, skill);
        // Sends the command itself, whereas notifySkillUse leaves that to its caller by returning
        // Passes. It carries the raw values, not the SkillUse.
        Requests.clientActionCommandNotifyNetOnly(pos, jumpCounter, actionGroupId, actionId, actionParam, targetGroup, targetId);
    }

    /// <summary>
    /// Returns Consumed when the command must go no further: it was stacked, refused, already being
    /// cast, or replaced by the target window. Passes lets it continue, in most cases after the
    /// cast has begun here.
    /// </summary>
    private bool notifySkillUse(SkillUse use, string name)
    {
        SkillDataSet? skill = Game.getSkillDataSetFromAll(use.SkillId);
        int groups = GameDataSet.makeObjectGroupViewIdFromSkillTargetType(use.TargetType);
        // A command from the SkillOnTarget group already has its target, so it does not ask again.
        bool asksForTarget = use.Group != ActionGroup.SkillOnTarget && skill?.m_subTargetType == GameDataSet.SKILLSUBTGT_TYPE_SELECT_ON;
        // A target type that yields no object groups leaves nothing to choose from, so no window
        // is opened for it.
        bool opensChoice = asksForTarget && groups != 0;
        if (IsCastingAnother(Game, use.SkillId))
        {
            // A skill that opens the choice is not held back here, since no cast begins yet;
            // skillUseFromSubTarget makes the same test after the choice. Both skills must be
            // known, so WaitsForCast can compare their times.
            if (!opensChoice && skill is not null && Game.getSkillDataSetFromAll(Game.m_skillCastId) is not null && WaitsForCast(Game, use, skill))
            {
                return Consumed;
            }
        }
        else if (Game.isCastingAnimMeter() && Game.m_skillCastId == use.SkillId && !opensChoice)
        {
            // Repeating the skill that is being cast is swallowed, so the cast does not start
            // over.
            return Consumed;
        }

        // Placed after the tests above, so a skill that was stacked or refused does not interrupt
        // the automatic run.
        stopAutoRun();
        // Tested before the choice of a target, so a skill on oneself begins directly, with no aim
        // check and no turn towards a target.
        if (use.TargetType == GameDataSet.SKILLTGT_TYPE_SELF)
        {
            BeginCast(Game, skill);
            return Passes;
        }
        // An unknown skill, or one that asks for a target but has no groups to offer, is passed on
        // without a local cast.
        if (skill is null || (asksForTarget && !opensChoice))
        {
            return Passes;
        }
        if (opensChoice)
        {
            Game.openActionSubTargetSelectWindow(name, use.Group, use.SkillId, use.TargetType, groups,
                GameDataSet.makeCheckAliveFromSkillTargetType(use.TargetType), skill.m_targetRange, use.TargetType);
            return Consumed;
        }
        // From here the skill is known and uses the target in the command. Consumed stops a
        // command whose monster is missing or locked.
        if (!MayAimAt(Game, use.TargetGroup, use.TargetId))
        {
            return Consumed;
        }
        Game.lookAtTarget(Objects.getObject(use.TargetGroup, use.TargetId), force: false);
        BeginCast(Game, skill);
        return Passes;
    }

    /// <summary>
    /// A cast id of 0 counts as no other skill, even while the meter runs.
    /// </summary>
    private static bool IsCastingAnother(GameDataSet game, int skillId) =>
        game.isCastingAnimMeter() && game.m_skillCastId != 0 && game.m_skillCastId != skillId;

    /// <returns>True when the skill is refused, or stacked until the running cast ends. Skills without a time of their own do not wait.</returns>
    private bool WaitsForCast(GameDataSet game, SkillUse use, SkillDataSet? skill)
    {
        if (skill is not null && game.getSkillDataSetFromAll(game.m_skillCastId) is { } cast)
        {
            if (skill.m_buffLine != 0 && skill.m_buffLine == cast.m_buffLine && skill.m_downTime >= 2)
            {
                SimplePopInfo.TellRefusal(Texts.SKILL_SAME_EFFECT);
                return true;
            }
            // A running cast of 2 or less holds nothing back. Against a cast of 3, a new skill
            // with casting time 1 and down time 1 starts at once, but one with down time 2 is
            // stacked.
            if (cast.m_castingTime <= 2 || skill is { m_castingTime: <= 1, m_downTime: <= 1 })
            {
                return false;
            }
        }
        // Also reached when either skill is unknown, as there are then no times to compare.
        return setSkillStackData(use.Pos, use.JumpCounter, use.Group, use.SkillId, use.TargetType, use.TargetGroup, use.TargetId);
    }

    /// <summary>A monster must be there, and not be fought by others.</summary>
    internal static bool MayAimAt(GameDataSet game, int group, int id)
    {
        // Other groups are accepted without looking the object up, so a missing player or NPC is
        // not refused here.
        if (group != GameDataSet.OBJECT_GROUP_MONSTER)
        {
            return true;
        }
        DrawObjectManagerObject? monster = Objects.getObject(group, id);
        if (monster?.isMonsterLockedState() == true)
        {
            game.addMonsterOtherLockedMessage(monster.m_name);
            return false;
        }
        return monster is not null;
    }

    private static void BeginCast(GameDataSet game, SkillDataSet? skill)
    {
        // Must come first: the motion below is worked out from m_nowCastSkillType, which is read
        // after this call.
        game.setCastSkill(skill);
        game.startCasting(changeMotion: true, GameDataSet.getMotionFromSkillType(game.m_nowCastSkillType, game.m_myClass), PlaySE_ID.None, skill);
    }

    /// <summary>
    /// Start and stop act here and still return Passes, so the command continues. Cooperation with
    /// parameter 0 and the preview end here; cooperation with another parameter matches no case and
    /// passes.
    /// </summary>
    private bool notifyAttackMode(int actionId, int actionParam)
    {
        const int start = 1, stop = 2, cooperate = 32, preview = 256;
        switch (actionId)
        {
            case start:
                Game.startAutoAttack(MyCharacterController.isFirstAutoAttackDist(SelectedObject, Game.m_myPos, Game.getWalkSpeed(), Game.isLongRangeAttack()));
                break;
            case stop:
                stopAutoAttack();
                break;
            case cooperate when actionParam == 0:
                Controls.ChangeAttackCooperationPlay();
                return Consumed;
            case preview:
                PreviewAttack(Game);
                return Consumed;
        }
        return Passes;
    }

    /// <summary>Plays a blow on the target that the server never hears of.</summary>
    private void PreviewAttack(GameDataSet game)
    {
        const int gun = 10, thrown = 11, dragonSaver = 13, muzzleFlash = 10018, fullScale = 100, damage = 50, silent = -2;
        const float delaySeconds = 0.5f;
        ReadOnlySpan<int> swings = [ORVPlayerCharacter.MOTION_ATK1, ORVPlayerCharacter.MOTION_ATK6, ORVPlayerCharacter.MOTION_ATTACK07_R];
        ItemDataSet? weapon = game.getEquipSlotItem(GameDataSet.ITEM_EQUIP_SLOT_RIGHTHAND);
        // The weapon decides before the class: type 10 gives MOTION_ATK4 even to class 13. An
        // empty right hand fails the not null test, so that class then gets one of the three
        // random swings too.
        int motion = weapon?.nWeaponType switch
        {
            gun => ORVPlayerCharacter.MOTION_ATK4,
            thrown => ORVPlayerCharacter.MOTION_ATK5,
            not null when game.m_myClass == dragonSaver => ORVPlayerCharacter.MOTION_ATK6,
            _ => swings[System.Random.Shared.Next(swings.Length)],
        };
        if (weapon?.nWeaponType == gun)
        {
            startEffect3D(muzzleFlash, fullScale, PlaySE_ID.None, GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId, int.MaxValue);
        }
        startCharacterMotion(GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId, motion, pos: null, (int)game.getRotate(), motionNotifyFlags: 0,
            GameDataSet.MotionFromType.FROM_AUTO_ATTACK, needCharacterCreate: false, PlaySE_ID.None, vEffectId: 0, fullScale, PlaySE_ID.None);
        // The target is read now, not when the delay ends, so choosing another one within the half
        // second does not move the blow.
        var blow = new CAttackDamage(game.m_nowTargetGroup, game.m_nowTargetId, damage, 0, 0, silent, GameDataSet.OBJECT_GROUP_PC, game.m_myCharacterId);
        Delays.add(blow, delaySeconds, this, DPID_ATTACK_DAMAGE);
    }

    /// <summary>
    /// Bundles one command so that both ways of starting a skill can share WaitsForCast. For a
    /// target picked in the window, the action parameter fills TargetType.
    /// </summary>
    private readonly record struct SkillUse(Vector3D Pos, int JumpCounter, int Group, int SkillId, int TargetType, int TargetGroup, int TargetId);
}
