/*
 * Plays the sound, sparks, body flash, number and flinch of a hit, through startAttackDamage for
 * other characters and startDamageEffect for the own one. Both wrap the two kinds in a Blow and
 * share the helpers PlayHit for the sound, Strike for the sparks and ShowNumber for the digits.
 * Screenshot mode stops both halfway, after sound and sparks but before numbers and battle events.
 * Positions arrive in game coordinates and are mirrored for the sparks and for the distance to the
 * camera, whereas the number effects take them unmirrored.
 */
using static gameMainParts.CNumberEffect;
using FontColor = gameMainParts.NumberEffect.FontColor;

namespace gameMainParts;

/// <summary>A hit is heard, seen and counted.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const int DAMAGETYPE_NORMAL = 0, DAMAGETYPE_CRITICAL = 1, DAMAGETYPE_MISS = 2, DAMAGETYPE_SKILL = 3, DAMAGETYPE_MAGIC_CRITICAL = 4;
    public const int DAMAGETYPE_SKILL_CRITICAL = 5, DAMAGETYPE_GUARD = 6, DAMAGETYPE_COUNTERATTACK = 7, DAMAGETYPE_COUNTERATTACK_CRITICAL = 8;
    public const int DAMAGETYPE_MAGIC = 9;

    private const int Silent = -2;
    private const int MyBlowPriority = 1000, OwnHurtPriority = 999, OthersBlowPriority = 100;
    private const int UsualHitHeight = 30;

    /// <summary>Shows a hit on another character. Nothing happens when it has left.</summary>
    /// <param name="type2">A second kind of <see cref="CNumberEffect"/>, perhaps with its guard bit.</param>
    /// <param name="soundEffectId">-1 for the sound of the kind, -2 for none.</param>
    public void startAttackDamage(int characterGroupId, int characterId, int damage, int type, int type2, int soundEffectId,
        int attackCharaGroupId, int attackCharaId)
    {
        if (getCharacterPos(characterGroupId, characterId) is not { } pos)
        {
            return;
        }
        var hit = new Blow(type, type2);
        int height = Objects.getObjectHitEffectHeight(characterGroupId, characterId);
        // An object height below 1 counts as unknown and becomes 30, so that the sparks do not sit
        // at the feet.
        var hitPos = new Vector3D(pos.getX(), (int)pos.getY() + (height < 1 ? UsualHitHeight : height), pos.getZ());
        DrawObjectManagerObject? victim = Objects.getObject(characterGroupId, characterId);
        Node? body = victim?.m_sprite?.getEngineObject();

        PlayHit(hit, soundEffectId, hit.IsCritical ? PlaySE_ID.CRIT_PHYSICALDMG_PC2MOB : PlaySE_ID.PHYSICALDMG_PC2MOB, body,
            IsMe(attackCharaGroupId, attackCharaId) ? MyBlowPriority : OthersBlowPriority);
        Vector3 place = hitPos.m_value.Mirrored();
        Colour flash = FlashColour(body);
        // The sparks of a counter appear at the own character, while the body that flashes is
        // still the victim's.
        Strike(hit, hit.IsCounter ? OwnHitPlace() : place, body, flash);
        if (hit.HasGuardBit)
        {
            createDamageObject(DAMAGETYPE_GUARD, place, body, flash);
        }
        // Strike has already asked for sparks here, so a guarded hit wants a second slot in
        // m_damageObj. A critical one passes no body and so does not start the flash again.
        if (hit.IsGuarded)
        {
            createDamageObject(DAMAGETYPE_GUARD, place, hit.IsCritical ? null : body, flash);
        }
        if (Game.IsScreenShotMode)
        {
            return;
        }

        // The number of a counter stands over the own character, yet its camera distance is
        // measured from the victim.
        ShowNumber(hit, damage, hit.IsMiss ? FontColor.GRAY : hit.Colour, characterGroupId, characterId, hit.IsCounter ? Game.m_myPos : hitPos, pos);
        // A damage of 0 still makes the victim flinch; a negative one shows its number but starts
        // no motion.
        if (damage >= 0 && !hit.IsMiss)
        {
            // isStopAtCast is asked first, so it wins over isCasting when both hold.
            GameDataSet.MotionNotifyFlag flags = victim?.isStopAtCast() == true ? GameDataSet.MotionNotifyFlag.STOP_AT_CAST
                : victim?.isCasting() == true ? GameDataSet.MotionNotifyFlag.CASTING : GameDataSet.MotionNotifyFlag.NONE;
            // Only the plain critical gets the second motion; magic and skill criticals flinch
            // like a normal hit.
            int flinch = type == DAMAGETYPE_CRITICAL ? ORVPlayerCharacter.MOTION_DAMAGE2 : ORVPlayerCharacter.MOTION_DAMAGE;
            StartPlainMotion(characterGroupId, characterId, flinch, flags, GameDataSet.MotionFromType.FROM_NORMAL);
        }
        BattleEvents.startDamageTgtEffect();
    }

    /// <summary>Shows a hit on the own character.</summary>
    public void startDamageEffect(int damage, int type, int attackGroupId, int attackCharaId, int type2, int soundEffectId)
    {
        if (Game.m_myCharacter?.getEngineObject() is not { } body)
        {
            return;
        }
        var hit = new Blow(type, type2);
        // A counter makes no sound here, whatever soundEffectId says.
        if (!hit.IsCounter)
        {
            PlaySE_ID usual = type == DAMAGETYPE_CRITICAL ? PlaySE_ID.CRIT_PHYSICALDMG_MOB2PC
                : hit.IsCritical ? PlaySE_ID.CRIT_PHYSICALDMG_PC2MOB : PlaySE_ID.PHYSICALDMG_MOB2PC;
            PlayHit(hit, soundEffectId, usual, place: null, OwnHurtPriority);
        }
        Colour flash = FlashColour(body);
        Strike(hit, OwnHitPlace(), body, flash);
        if (hit.HasGuardBit)
        {
            Guard(atFeet: hit.IsSkill || type is DAMAGETYPE_CRITICAL or DAMAGETYPE_MAGIC_CRITICAL);
        }
        if (hit.IsGuarded)
        {
            Guard(atFeet: hit.IsCritical);
        }
        if (Game.IsScreenShotMode)
        {
            return;
        }

        ShowNumber(hit, damage, hit.Colour, GameDataSet.OBJECT_GROUP_MYSELF, Game.m_myCharacterId, at: null, Game.m_myPos);
        BattleEvents.startDamageMeEffect(attackGroupId, attackCharaId);
        if (!hit.IsMiss)
        {
            startEffect3D(OwnHitEffect, 100, PlaySE_ID.None, Player, Game.m_myCharacterId, UntilItEnds);
        }

        // At the feet no body is passed: Strike has already flashed it, and a second call would
        // start the flash again.
        void Guard(bool atFeet) =>
            createDamageObject(DAMAGETYPE_GUARD, atFeet ? Game.m_myPos.m_value.Mirrored() : OwnHitPlace(), atFeet ? null : body, flash);
    }

    public void startExpEffect(int exp) => FloatingNumbers.createEffect(DRAW_TYPE_3D_MY_POS, GameDataSet.OBJECT_GROUP_MYSELF, Game.m_myCharacterId, x: 0, y: 0,
        NUMBER_EFFECT_TYPE_EXP, NUMBER_EFFECT_TYPE2_NONE, exp, signe: true, FontColor.YELLOW, vec3D: null, HEIGHT_TYPE_NAME, CameraDistance(Game.m_myPos));

    public void startSkillExpEffect(int exp) => startExpEffect(exp);

    private float CameraDistance(Vector3D pos) => Vector3.Distance(pos.m_value.Mirrored(), Game.GetCameraPos());

    /// <summary>
    /// In the engine's space: the height is added to the position after mirroring.
    /// </summary>
    private Vector3 OwnHitPlace() => Game.m_myPos.m_value.Mirrored() + new Vector3(0, Game.m_myHitEffectHeight, 0);

    private void PlayHit(Blow hit, int soundEffectId, PlaySE_ID usual, Node? place, int priority)
    {
        // A miss has its own sound, even when soundEffectId is -2. Otherwise -2 plays nothing,
        // other negative numbers play the usual sound, and 0 or more is taken as the number of a
        // skill sound.
        if (hit.IsMiss || soundEffectId is < 0 and not Silent)
        {
            Sounds.Play3DSE(hit.IsMiss ? PlaySE_ID.MISS_ATTACK : usual, place, priority);
        }
        else if (soundEffectId != Silent)
        {
            Sounds.Play3DSEForSkill(soundEffectId, place, priority);
        }
    }

    /// <summary>A skill brings its own effect, so it only flashes.</summary>
    private void Strike(Blow hit, Vector3 place, Node? body, Colour flash)
    {
        // IsSkill leaves out DAMAGETYPE_SKILL_CRITICAL and DAMAGETYPE_MAGIC_CRITICAL, so those two
        // do get sparks below.
        if (hit.IsSkill)
        {
            Flash(body, flash);
        }
        else if (!hit.IsMiss)
        {
            createDamageObject(hit.Type, place, body, flash);
        }
    }

    /// <param name="at">Null for over the own character.</param>
    private void ShowNumber(Blow hit, int damage, FontColor colour, int group, int id, Vector3D? at, Vector3D victimPos)
    {
        // The guard bit adds an effect in front of the usual one: a normal hit with the bit
        // creates a guard entry and then its normal number, both with the same damage.
        if (hit.HasGuardBit)
        {
            Show(NUMBER_EFFECT_TYPE_GUARD, NUMBER_EFFECT_TYPE2_GUARD);
        }
        Show(hit.NumberKind, hit.Kind2);

        // A null place means the own character, and only there does the number carry a sign,
        // unless it is 0.
        void Show(int kind, int kind2) => FloatingNumbers.createEffect(at is null ? DRAW_TYPE_3D_MY_POS : DRAW_TYPE_3D_POS, group, id, x: 0, y: 0, kind, kind2,
            damage, signe: at is null && damage != 0, colour, at, HEIGHT_TYPE_HIT_EFFECT, CameraDistance(victimPos));
    }
}
