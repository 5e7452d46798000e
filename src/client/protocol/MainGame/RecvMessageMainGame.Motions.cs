/*
 * Plays what characters do: motions, sounds, and the circles that show the range of a skill.
 * TakeMotion reads a motion and either starts it at once or hands it to Delays, which comes back
 * through delayProceed; both ways end in Start. TakeSound chooses where a sound is heard and how
 * much it counts. ShowCircle and HideCircle find the model through ModelOf and name the circle
 * through CircleKey, so both messages must carry the same values. Many bodies may end early, and
 * the missing fields then get defaults.
 */
namespace yxMobile;

/// <summary>Motions of characters, with their sounds and circles.</summary>
public sealed partial class RecvMessageMainGame
{
    /// <summary>
    /// Marks the delayed calls that carry a motion; delayProceed ignores other ids.
    /// </summary>
    private const int DPID_CHARACTER_MOTION = 100;

    /// <summary>Seconds from a blow to the one who feels it.</summary>
    private const float DamageDelay = 0.6f;

    /// <summary>Heights have a field for this part of a unit.</summary>
    private const float FractionRate = 10000;

    // Sounds of the player's own character go before others'.
    private const int OwnSound = 1000, OtherSound = 100;

    private void ListenToMotions(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_CHARACTERMOTION_NOTIFY, TakeMotion);
        addProtocolFuncMap(rm, SV_CHARACTER_SE_NOTIFY2, TakeSound);
        addProtocolFuncMap(rm, SV_SKILLRANGE_EFFECT_NOTIFY, ShowCircle);
        addProtocolFuncMap(rm, SV_CANCEL_SKILLRANGE_EFFECT_NOTIFY, HideCircle);
        addProtocolFuncMap(rm, SV_CHARACTER_JUMPING_NOTIFY, (_, body) => Objects.recvCharacterJumpingNotify(body));
        addProtocolFuncMap(rm, SV_CONSTANT_MOVEMENT_DATA_NOTIFY, static (_, body) => ORVPlayerCharacter.recvConstantMovementData(body));
        addProtocolFuncMap(rm, SV_MOTION_ID_LIST_NOTIFY, static (game, body) => game.recvMotionIdNotify(body));
    }

    /// <summary>
    /// Called back by Delays with the object and id that TakeMotion gave it.
    /// </summary>
    public void delayProceed(object? obj, int id)
    {
        if (id == DPID_CHARACTER_MOTION && obj is CCharacterMotion motion)
        {
            Start(motion);
        }
    }

    private void TakeMotion(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        int number = body.readInt32();
        int rotate = body.readInt16();
        // From here on a body may stop before any of the optional groups. The checks must keep the
        // order of the fields, as each one sees just what the reads before it have left.
        bool create = body.leftSize() >= 1 && (body.readInt8() & 1) != 0;
        var castSound = (PlaySE_ID)(body.leftSize() >= 1 ? body.readInt32() : 0);
        (int effect, int scale, int sound) = body.leftSize() >= 1 ? (body.readInt32(), body.readInt32(), body.readInt32()) : (0, 100, 0);
        // A body that ends before the effect group gets effect 0, scale 100 and sound 0; one that
        // ends before the place gets no position and no flags.
        var source = (GameDataSet.MotionFromType)(body.leftSize() >= 1 ? body.readInt32() : 0);
        (Vector3D? place, GameDataSet.MotionNotifyFlag flags) = body.leftSize() >= 1 ? ReadPlace(body) : (null, 0);
        var motion = new CCharacterMotion(group, id, number, place, rotate, source, create, castSound, effect, scale, (PlaySE_ID)sound, flags);
        // Just a damage motion that does not come from an emote waits for the blow to land.
        if (source == GameDataSet.MotionFromType.FROM_EMOTE || !Attacks.isDamageMotionNum(number))
        {
            Start(motion);
            return;
        }
        // The delayed copy drops its position, so the place told in the message is not applied
        // when the motion starts 0.6 seconds later.
        Delays.add(motion with { m_pos = null }, DamageDelay, this, DPID_CHARACTER_MOTION);
        // A damage motion of the player's own character also makes a job change fail, at once and
        // not after the delay.
        if (id == game.m_myCharacterId)
        {
            game.m_jobChangeWindow.failJobChange();
        }
    }

    private static (Vector3D Place, GameDataSet.MotionNotifyFlag Flags) ReadPlace(BinaryAdapter body)
    {
        var flags = (GameDataSet.MotionNotifyFlag)body.readInt32();
        int x = body.readInt32();
        int y = body.readInt32();
        int z = body.readInt32();
        int fraction = body.readInt32();
        // The height comes as a whole number and ten-thousandths: y 12 with fraction 3456 gives
        // 12.3456 before scaling. The rate is a float, so the division keeps the fraction.
        Vector3D place = ModelScaleUtil.FromServerScale(new Vector3D(x, y + fraction / FractionRate, z));
        // The height moves to the ground just when neither flag is set and the test hits;
        // otherwise the told height stays.
        if ((flags & (GameDataSet.MotionNotifyFlag.ENABLE_GROUND_Y | GameDataSet.MotionNotifyFlag.NO_HIT_GROUND)) == 0 &&
            DrawObjectManager.testHitGround(place.getX(), place.getY(), place.getZ(), out float ground, true, false))
        {
            place.setY(ground);
        }
        return (place, flags);
    }

    private void Start(CCharacterMotion m) =>
        Attacks.startCharacterMotion(m.m_groupId, m.m_id, m.m_motionNum, m.m_pos, m.m_rotate, m.m_motionNotifyFlags, m.m_motionFromType,
        m.m_needCharacterCreate, m.m_castSoundEffectId, m.m_vEffectId, m.m_vEffectScale, m.m_forceSoundEffectId);

    private void TakeSound(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        int sound = body.readInt32();
        (int ownerGroup, int ownerId) = (0, 0);
        if (body.leftSize() >= 1)
        {
            // The longer body repeats the group as a full number, which replaces the byte read
            // first, and then names the owner of the sound.
            group = body.readInt32();
            ownerGroup = body.readInt32();
            ownerId = body.readInt32();
        }
        // Numbers below 1 stand for no sound.
        if (sound < 1)
        {
            return;
        }
        bool own = IsMe(game, ownerGroup, ownerId);
        // A sound that the player owns gets no place. One of an unknown character has none either,
        // but keeps its own priority.
        Node? place = own ? null : Objects.getChara(group, id)?.getTransform();
        // Either being the owner or being the character that makes the sound is enough for the
        // higher priority.
        Sounds.Play3DSEForSkill(sound, place, own || IsMe(game, group, id) ? OwnSound : OtherSound);
    }

    private void ShowCircle(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        int range = body.readInt32();
        int castTime = body.readInt32();
        // The two colour bytes must be read before CircleKey, which takes the rest of the body.
        Colour colour = GameDataSet.getSkillRangeCircleColor(body.readInt8(), body.readInt8());
        string key = CircleKey(group, id, body, out bool strong);
        // A circle that is not strong gets 0, a strong one of another character 1, and a strong
        // one of the player 2.
        int priority = !strong ? 0 : IsMe(game, group, id) ? 2 : 1;
        ModelOf(game, group, id)?.showSkillRangeCircle(key, range, castTime, colour, priority);
    }

    private void HideCircle(GameDataSet game, BinaryAdapter body)
    {
        int group = body.readInt8();
        int id = body.readInt32();
        // Group and id come first here too, but no range, time or colour stands between them and
        // the values of the key.
        ModelOf(game, group, id)?.resetSkillRangeCircle(CircleKey(group, id, body, out _));
    }

    /// <summary>The same values that showed a circle remove it.</summary>
    private static string CircleKey(int group, int id, BinaryAdapter body, out bool strong)
    {
        (int first, int second) = body.leftSize() >= 1 ? (body.readInt32(), body.readInt32()) : (0, 0);
        // The second value also decides the strength. Group 1, id 42 and the values 7 and 1 give a
        // strong circle with the key 1_42_7_1_1; a body without the values uses 0 and 0.
        strong = second == 1;
        return $"{group}_{id}_{first}_{second}_{second}";
    }

    /// <summary>
    /// The player's own model comes from the game data, others from the object list. Null means
    /// that there is no model, and the callers then do nothing.
    /// </summary>
    private ORVPlayerCharacter? ModelOf(GameDataSet game, int group, int id) =>
        IsMe(game, group, id) ? game.m_myCharacter : Objects.getChara(group, id)?.m_sprite;
}
