/*
 * Reads the two damage messages, holds each back as a record in Delays and shows it when its time
 * has come. Delays gets this object as observer, and delayProceed picks the action by the type of
 * the record, not by the id. Hits go on to startAttackDamage or startDamageEffect, while LocalHate
 * and LocalDamage change the victim's state directly. A record that matches no case, such as one
 * whose victim has died or left, is dropped silently.
 */
namespace gameMainParts;

/// <summary>Damage is shown half a second after its message, when the attacker's swing arrives.</summary>
public sealed partial class AttackKeepAndEffect : IDelayProcessObserver
{
    public const int DPID_ATTACK_DAMAGE = 100, DPID_DAMAGE_EFFECT = 101, DPID_LOCAL_HATE = 102, DPID_LOCAL_DAMAGE = 103;

    /// <summary>Seconds.</summary>
    private const float OwnDamageDelay = 0.6f, OthersDamageDelay = 0.5f;

    public void delayProceed(object? obj, int id)
    {
        switch (obj)
        {
            // A guarded hit shows twice: the guard, then the damage that got through.
            case CAttackDamage hit:
                startAttackDamage(hit.m_characterGroupId, hit.m_characterId, hit.m_damage, hit.m_type, hit.m_type2, hit.m_soundEffectId,
                    hit.m_attackCharaGroupId, hit.m_attackCharaId);
                // The copy carries NUMBER_EFFECT_TYPE2_NONE, so the call repeats only once. The
                // whole value is compared without the mask, so a kind with further bits set is not
                // repeated.
                if (hit.m_type2 == CNumberEffect.NUMBER_EFFECT_TYPE2_GUARD)
                {
                    delayProceed(hit with { m_type2 = CNumberEffect.NUMBER_EFFECT_TYPE2_NONE }, id);
                }
                break;
            case CDamageEffect hit:
                startDamageEffect(hit.m_damage, hit.m_type, hit.m_attackGroupId, hit.m_attackCharaId, hit.m_type2, hit.m_soundEffectId);
                if (hit.m_type2 == CNumberEffect.NUMBER_EFFECT_TYPE2_GUARD)
                {
                    delayProceed(hit with { m_type2 = CNumberEffect.NUMBER_EFFECT_TYPE2_NONE }, id);
                }
                break;
            // A victim that already hates a valid character keeps its target, so this guess cannot
            // override one that is known.
            case LocalHate hate when Objects.getObject(hate.m_characterGroupId, hate.m_characterId) is { m_hp: > 0 } dobj
                && !ORVMobileTypes.IsValidCharacterId(dobj.m_hateId):
                dobj.m_hateId = Game.m_myCharacterId;
                dobj.m_targetGroupId = Player;
                dobj.m_targetCharacterId = Game.m_myCharacterId;
                break;
            case LocalDamage hurt when Objects.getObject(hurt.m_characterGroupId, hurt.m_characterId) is { m_hp: > 0 } dobj:
                dobj.m_localDamaged = true;
                // With 30 points left, a damage of 50 leaves 1.
                dobj.m_hp = Math.Max(dobj.m_hp - hurt.m_damage, 1); // only the server kills
                break;
        }
    }

    /// <summary>
    /// Older, shorter messages may end before the sound, which then becomes the default. Version 1
    /// sends 16 bits and other versions 32, so a wrong version would shift whatever is read next.
    /// </summary>
    private static int ReadDamageSound(BinaryAdapter body, int version) =>
        body.leftSize() == 0 ? (int)PlaySE_ID.Default : version == 1 ? body.readInt16s() : body.readInt32();

    /// <summary>
    /// Group and id are read as a pair, in this order; a message that ends earlier gives 0 for
    /// both.
    /// </summary>
    private static (int Group, int Id) ReadAttacker(BinaryAdapter body) => body.leftSize() > 0 ? (body.readInt32(), body.readInt32()) : default;

    /// <summary>
    /// The order of the reads is the layout of the message: here the attacker comes before the
    /// second kind and the sound, in recvAtackDamage after them. Each optional field is read only
    /// while bytes are left.
    /// </summary>
    private void recvDamageEffects(BinaryAdapter body, int version)
    {
        int damage = body.readInt32();
        int type = body.readInt8();
        (int attackerGroup, int attackerId) = ReadAttacker(body);
        int type2 = body.leftSize() > 0 ? body.readInt8() : 0;
        int sound = ReadDamageSound(body, version);
        if (IsWhole(body, "own damage"))
        {
            Delays.add(new CDamageEffect(damage, type, type2, attackerGroup, attackerId, sound), OwnDamageDelay, this, DPID_DAMAGE_EFFECT);
        }
    }

    private void recvAtackDamage(BinaryAdapter body, int version)
    {
        int group = body.readInt32();
        int id = body.readInt32();
        int damage = body.readInt32();
        int type = body.readInt8();
        int type2 = body.leftSize() > 0 ? body.readInt8() : 0;
        int sound = ReadDamageSound(body, version);
        (int attackerGroup, int attackerId) = ReadAttacker(body);
        // The check comes after the last read, so that nothing is queued from a malformed message.
        // Hits on the own character are left to recvDamageEffects, or they would show twice.
        if (IsWhole(body, "damage") && !IsMe(group, id))
        {
            Delays.add(new CAttackDamage(group, id, damage, type, type2, sound, attackerGroup, attackerId), OthersDamageDelay, this, DPID_ATTACK_DAMAGE);
        }
    }

    /// <summary>Another character was hit.</summary>
    public sealed record CAttackDamage(
        int m_characterGroupId, int m_characterId, int m_damage, int m_type, int m_type2, int m_soundEffectId, int m_attackCharaGroupId, int m_attackCharaId);

    /// <summary>The own character was hit.</summary>
    public sealed record CDamageEffect(int m_damage, int m_type, int m_type2, int m_attackGroupId, int m_attackCharaId, int m_soundEffectId);

    /// <summary>The victim of a first strike turns on the player before the server says so.</summary>
    public sealed record LocalHate(int m_characterGroupId, int m_characterId);

    /// <summary>The victim of a first strike loses its points before the server says so.</summary>
    public sealed record LocalDamage(int m_characterGroupId, int m_characterId, int m_damage);
}
