/*
 * Receives the server's messages about effects, attack mode and warps, and turns them into
 * effects, sounds and changes of battle mode. registerRecvMessage signs up for the ids, and
 * recvMessage hands each body to the method that reads it. The readers shown here take the fields
 * in the order they are sent, and mostly ask IsWhole before they act on them. Common effects must
 * then pass isShowEffect, and either start at once or wait in m_waitingEffectList until their
 * character is drawn.
 */
using static Wire.ProtocolIds;

namespace gameMainParts;

/// <summary>The server's messages about effects, and whose effects the player wants to see.</summary>
public sealed partial class AttackKeepAndEffect : IRecvMessageObserver
{
    public const int COMMON_EFFECT_ID2_GET_EXP = 1, COMMON_EFFECT_ID2_GET_SKILL_EXP = 2, COMMON_EFFECT_ID2_SKILL_BURST_EFFECT = 4096;

    private const int AttackBegins = 0, AttackEnds = 1;
    private const int WarpEffect = 10031;

    /// <summary>Seconds into the effect.</summary>
    private const float WarpVanishes = 1;

    /// <summary>
    /// The numbers come from the server and isShowEffect compares them as a range, so the order
    /// must stay: ALWAYS is 0, SKILL_EP_COMBO 5, SKILL_FIRE_EFFECT 7.
    /// </summary>
    public enum CommonEffectType
    {
        ALWAYS, WEAPON_EFFECT, ELEMENTAL_POWER_UP, SKILL_REF_EFFECT, SKILL_EP_BURST, SKILL_EP_COMBO, SKILL_WEAPON_EFFECT, SKILL_FIRE_EFFECT
    }

    public void registerRecvMessage(RecvMessage rm)
    {
        // Each id needs its case in recvMessage as well; with only one of the two, the message has
        // no effect.
        foreach (int id in (int[])
        [
            SV_DAMAGE_EFFECTS_NOTIFY, SV_DAMAGE_EFFECTS_NOTIFY2, SV_ATTACK_DAMAGE_NOTIFY, SV_ATTACK_DAMAGE_NOTIFY2, SV_COMMON_EFFECTS_NOTIFY,
            SV_COMMON_EFFECTS_NOTIFY2, SV_ATTACKMODE_NOTIFY, SV_BOSS_WARP_EFFECT_NOTIFY, SV_FIRE_EFFECTS_NOTIFY2, SV_FIRE_EFFECT_COLOR_TABLE_NOTIFY,
        ])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(AttackKeepAndEffect));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // During a cutscene damage and effect messages match no case and are dropped unread. The
        // colour table, the attack mode and the warp are handled even then, since later play
        // depends on what they set. A guard after two ids joined by "or" holds for both.
        switch (protocolType)
        {
            case SV_DAMAGE_EFFECTS_NOTIFY or SV_DAMAGE_EFFECTS_NOTIFY2 when !IsCutscenePlaying:
                recvDamageEffects(binAdp, version: protocolType == SV_DAMAGE_EFFECTS_NOTIFY ? 1 : 2);
                break;
            case SV_ATTACK_DAMAGE_NOTIFY or SV_ATTACK_DAMAGE_NOTIFY2 when !IsCutscenePlaying:
                recvAtackDamage(binAdp, version: protocolType == SV_ATTACK_DAMAGE_NOTIFY ? 1 : 2);
                break;
            case SV_COMMON_EFFECTS_NOTIFY when !IsCutscenePlaying:
                recvCommonEffects(binAdp);
                break;
            case SV_COMMON_EFFECTS_NOTIFY2 when !IsCutscenePlaying:
                recvCommonEffects2(binAdp);
                break;
            case SV_FIRE_EFFECTS_NOTIFY2 when !IsCutscenePlaying:
                recvFireEffectsNotify(binAdp);
                break;
            case SV_FIRE_EFFECT_COLOR_TABLE_NOTIFY:
                recvFireEffectColorTableNotify(binAdp);
                break;
            case SV_ATTACKMODE_NOTIFY:
                recvAttackmode(binAdp);
                break;
            case SV_BOSS_WARP_EFFECT_NOTIFY:
                RecvBossWarp(binAdp);
                break;
        }
    }

    [Spare]
    public void recvMessage(int protocolType, byte[] data, int dataLength) => recvMessage(protocolType, new BinaryAdapter(data, 0, dataLength));

    public bool recvMessage(string resourceId, IDownloadResource dlRes) => true;

    /// <summary>
    /// Two tests in turn. With skill effects switched off, type 3 and numbers below 0 or above 5
    /// are refused, while 0, 1, 2, 4 and 5 pass. Then types 3, 6 and 7 need the mode ALL, or a
    /// target or user who is a player whose effects are shown. So type 6 used by a monster on such
    /// a player is shown, and on another monster only under ALL.
    /// </summary>
    public bool isShowEffect(CommonEffectType type, int useGroupId, int useCharaId, int tgtGroupId, int tgtCharaId)
    {
        if (!Game.isDispSkillEffect() && type is CommonEffectType.SKILL_REF_EFFECT or < CommonEffectType.ALWAYS or > CommonEffectType.SKILL_EP_COMBO)
        {
            return false;
        }
        return type is not (CommonEffectType.SKILL_REF_EFFECT or CommonEffectType.SKILL_WEAPON_EFFECT or CommonEffectType.SKILL_FIRE_EFFECT)
            || Game.m_dispSkillEffectMode == GameDataSet.DispSkillEffectMode.ALL
            || (tgtGroupId == Player && Game.isDispSkillEffect(tgtCharaId))
            || (useGroupId == Player && Game.isDispSkillEffect(useCharaId));
    }

    /// <summary>Logs a message that ends before its last needed field.</summary>
    private static bool IsWhole(BinaryAdapter body, string message)
    {
        // Asked once after the reads instead of before each, so it relies on IsCut still telling
        // of a read that ran short earlier.
        if (body.IsCut)
        {
            Log.Warning($"The message of {message} is cut short.");
        }
        return !body.IsCut;
    }

    private void recvCommonEffects(BinaryAdapter body)
    {
        int effectId = body.readInt32();
        int scale = body.readInt32();
        int group = body.readInt32();
        int id = body.readInt32();
        var type = (CommonEffectType)body.readInt32();
        int userGroup = body.readInt32();
        int userId = body.readInt32();
        // The last two fields may be missing without the message counting as cut: it then does not
        // wait and has sound 0.
        bool waits = body.leftSize() > 0 && body.readInt8() == 1;
        var sound = (PlaySE_ID)(body.leftSize() > 0 ? body.readInt32() : 0);

        // In movie mode the own character shows no effects, except those marked as waiting.
        if (!IsWhole(body, "an effect") || (IsMe(group, id) && !waits && Game.isGMMovieMode()) || !isShowEffect(type, userGroup, userId, group, id))
        {
            return;
        }
        // A waiting effect whose character is already drawn has nothing to wait for and starts
        // like the others.
        if (waits && !IsDrawn(group, id))
        {
            m_waitingEffectList.Add(new(effectId, scale, sound, group, id));
        }
        else
        {
            startEffect3D(effectId, scale, sound, group, id, UntilItEnds);
        }
    }

    private void recvCommonEffects2(BinaryAdapter body)
    {
        int kind = body.readInt32();
        if (kind == COMMON_EFFECT_ID2_SKILL_BURST_EFFECT)
        {
            Game.m_MainUI.startBurstSkillEffect(body.readInt32());
        }
        else if (kind is COMMON_EFFECT_ID2_GET_EXP or COMMON_EFFECT_ID2_GET_SKILL_EXP)
        {
            int amount = body.readInt32();
            // Experience without a further field is shown. Otherwise the lowest bit of the next
            // number decides: 3 shows it, 2 does not. Skill experience needs that field, and
            // without it fails the check for a whole message.
            bool shows = (kind == COMMON_EFFECT_ID2_GET_EXP && body.leftSize() == 0) || (body.readInt32() & 1) != 0;
            if (IsWhole(body, "experience") && shows)
            {
                (kind == COMMON_EFFECT_ID2_GET_EXP ? (Action<int>)startExpEffect : startSkillExpEffect)(amount);
            }
        }
    }

    private void recvAttackmode(BinaryAdapter body)
    {
        int mode = body.readInt32();
        if (!IsWhole(body, "the attack mode"))
        {
            return;
        }
        // A mode other than 0 and 1 changes nothing.
        if (mode == AttackEnds)
        {
            stopAutoAttack();
        }
        else if (mode == AttackBegins)
        {
            // Goes through Game and not straight to this class's startAutoAttack; the distance to
            // the selected target decides whether the first blow may come at once.
            Game.startAutoAttack(
                MyCharacterController.isFirstAutoAttackDist(Objects.getSelect(), Game.m_myPos, Game.getWalkSpeed(), Game.isLongRangeAttack()));
        }
    }

    private void RecvBossWarp(BinaryAdapter body)
    {
        int effectId = body.readInt32();
        int scale = body.readInt32();
        int group = body.readInt32();
        int id = body.readInt32();
        if (!IsWhole(body, "a warp"))
        {
            return;
        }
        if (effectId == WarpEffect)
        {
            // Played apart from the effect, so it is heard even when the effect does not start.
            Sounds.PlaySE(PlaySE_ID.Warp);
        }
        // startEffect3D tells only whether it started, so the effect has to be looked up to hang
        // the callback on it.
        if (startEffect3D(effectId, scale, PlaySE_ID.None, group, id, UntilItEnds) && findEffect3D(effectId, group, id) is { } effect)
        {
            effect.Animated = (_, _, clip) =>
            {
                // Hides the character once the clip is more than 1 second in. The character is
                // looked up anew at each call, as it may have gone since; without a clip the
                // comparison is false and nothing happens.
                if (clip?.Time > WarpVanishes)
                {
                    (IsMe(group, id) ? Game.m_myCharacter : Objects.getObject(group, id)?.m_sprite)?.setVisible(false);
                }
            };
        }
    }
}
