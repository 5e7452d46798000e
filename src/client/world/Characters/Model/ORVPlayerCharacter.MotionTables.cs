/*
 * Holds what is known about motions apart from any single character: which count as attacks, which
 * trail goes with a blow, which files an item may bring, and how special forms stand and move.
 * changeAction asks isAttackMotion before it lets a hit interrupt, and looks in both trail tables
 * when the own character acts. ItemMotions builds file names from motionDataTbl and the slot
 * letters and keeps them. The attack set and the special forms can change at run time, through
 * setAttackMotionId and recvConstantMovementData, and then hold for all characters.
 */
namespace orv3DEngine;

/// <summary>Tables about motions that all characters share.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>
    /// This folder and the next end in a slash because the tables append the bare file name.
    /// </summary>
    private const string SlashFolder = "effect/SlashEffect/";
    private const string SlashParticleFolder = "effect/Particle/SlashEffect/";

    /// <summary>The motions that an attached item may bring along: the number, and the end of the file's name.</summary>
    private static readonly MotionData[] motionDataTbl =
    [
        new(0, "idling2"), new(1, "move1"), new(2, "death1"), new(3, "death1_ai"),
        new(4, "attack01_r"), new(6, "attack01_l"), new(7, "idling1swsh"), new(8, "idling1stn"),
        new(9, "idling1dgdg"), new(10, "sit1ai"), new(11, "sit1"), new(12, "sit1ao"),
        new(13, "damage1"), new(14, "skillReady1"), new(15, "skillReady1Fire1"), new(16, "skillFire1"),
        new(17, "attack03_r"), new(18, "attack02_r"), new(19, "byby1"), new(20, "ojigi"),
        new(21, "idling1gn"), new(22, "attack04_r"), new(23, "attack06_r"), new(24, "attack05_r"),
        new(25, "damage2"), new(26, "idling2sh"), new(27, "attack07_r"), new(28, "attack08_r"),
        new(29, "attack09_r"), new(30, "attack10_r"), new(31, "attack11_r"), new(32, "attack12_r"),
        new(33, "attack13_r"), new(34, "attack14_r"), new(35, "attack02_l"), new(36, "skill01_r"),
        new(37, "skill03_r"), new(38, "skillattack01_r"), new(39, "skillattack03_r"), new(40, "move2"),
        new(41, "unadare"), new(42, "chrmake1"), new(43, "counter"), new(44, "idling1knkn"),
        new(45, "attack15_r"), new(46, "attack16_r"), new(47, "attack03_l"), new(48, "skillattack04_r"),
        new(49, "skillattack05_r"), new(50, "skillattack06_r"), new(51, "skillattack07_r"), new(52, "skillReady2"),
        new(53, "skillReady2Fire2"), new(54, "skillFire2"), new(55, "attack04_l"), new(56, "attack05_l"),
        new(57, "attack06_l"),
    ];

    /// <summary>By slot: its part in the names of motion files.</summary>
    private static readonly string[] s_slotLetters = ["r", "l", "ar", "al", "h", "h", "rt", "rt"];
    /// <summary>
    /// Filled by ItemMotions on first need. Characters with the same body number share the arrays,
    /// so whoever receives one must not alter it.
    /// </summary>
    private static readonly Dictionary<(int Body, int Slot), MotionData[]> s_itemMotions = [];

    /// <summary>The trails of the own character's blows, by action.</summary>
    private static readonly Dictionary<int, string> m_motionAndEffectList = new()
    {
        [MOTION_ATK3] = SlashFolder + "prefab_eff_l_attack01",
        [MOTION_ATTACK02_L] = SlashFolder + "prefab_eff_l_attack02",
        [MOTION_ATK1] = SlashFolder + "prefab_eff_r_attack01",
        [MOTION_ATK5] = SlashFolder + "prefab_eff_r_attack02",
        [MOTION_ATK4] = SlashFolder + "prefab_eff_r_attack03",
        [MOTION_ATK6] = SlashFolder + "prefab_eff_r_attack04",
        [MOTION_ATK7] = SlashFolder + "prefab_eff_r_attack06",
        [MOTION_ATTACK07_R] = SlashFolder + "prefab_eff_r_attack07",
        [MOTION_ATTACK08_R] = SlashFolder + "prefab_eff_r_attack08",
        [MOTION_ATTACK09_R] = SlashFolder + "prefab_eff_r_attack09",
        [MOTION_ATTACK10_R] = SlashFolder + "prefab_eff_r_attack10",
        [MOTION_ATTACK11_R] = SlashFolder + "prefab_eff_r_attack11",
        [MOTION_ATTACK12_R] = SlashFolder + "prefab_eff_r_attack12",
        [MOTION_ATTACK13_R] = SlashFolder + "prefab_eff_r_attack13",
    };

    /// <summary>
    /// Looked up in addition to the table above, so an action entered in both would show two
    /// effects. The left attacks 07 to 09 reuse the effects of 04 to 06.
    /// </summary>
    private static readonly Dictionary<int, string> m_motionAndParticleEffectList = new()
    {
        [MOTION_ATTACK04_L] = SlashParticleFolder + "eff_l_attack04_prefab",
        [MOTION_ATTACK05_L] = SlashParticleFolder + "eff_l_attack05_prefab",
        [MOTION_ATTACK06_L] = SlashParticleFolder + "eff_l_attack06_prefab",
        [MOTION_ATTACK07_L] = SlashParticleFolder + "eff_l_attack04_prefab",
        [MOTION_ATTACK08_L] = SlashParticleFolder + "eff_l_attack05_prefab",
        [MOTION_ATTACK09_L] = SlashParticleFolder + "eff_l_attack06_prefab",
    };

    /// <summary>Being hit does not interrupt these.</summary>
    private static readonly HashSet<int> s_attackMotions =
    [
        MOTION_ATK1, MOTION_ATK2, MOTION_ATK3, MOTION_ATK4, MOTION_ATK5, MOTION_ATK6, MOTION_ATK7, MOTION_COUNTER,
        .. Between(MOTION_ATTACK07_R, MOTION_ATTACK02_L),
        .. Between(MOTION_ATTACK15_R, MOTION_ATTACK03_L),
        .. Between(MOTION_ATTACK04_L, MOTION_ATTACK06_L),
        .. Between(MOTION_SKILL_LD_001, MOTION_SKILL_LD_010),
        .. Between(MOTION_SKILL_LD_011, MOTION_SKILL_SR_014),
    ];

    /// <summary>
    /// By the id that the server sends.
    /// </summary>
    private static readonly Dictionary<int, ConstantMovementData> s_constantMovements = [];

    /// <summary>
    /// Adding a motion twice or removing an absent one changes nothing; the discard only turns the
    /// conditional expression into a statement.
    /// </summary>
    public static void setAttackMotionId(int motionNo, bool attack) => _ = attack ? s_attackMotions.Add(motionNo) : s_attackMotions.Remove(motionNo);

    /// <summary>
    /// While such a motion is the current action, changeAction ignores a damage motion.
    /// </summary>
    public static bool isAttackMotion(int motionNo) => s_attackMotions.Contains(motionNo);

    /// <summary>Reads the server's list of forms that stand and move in a way of their own, such as swimming.</summary>
    public static void recvConstantMovementData(BinaryAdapter binAdp)
    {
        // The cast reads the 16 bits as unsigned: a count of 40000 arrives as -25536 and would
        // otherwise skip the loop.
        int count = (ushort)binAdp.readInt16();
        for (int i = 0; i < count; i++)
        {
            BinaryAdapter.ChunkBlock block = binAdp.chunkBlockStart();
            // The three numbers are told apart by their position alone, so the reads must keep
            // this order.
            int id = binAdp.readInt32();
            int idle = binAdp.readInt32();
            int moving = binAdp.readInt32();
            block.end();
            // An id that comes again replaces its entry; entries from earlier lists that are not
            // repeated stay.
            s_constantMovements[id] = new(idle, moving);
        }
    }

    /// <summary>
    /// Gives the default of the type for an id that no list has brought.
    /// </summary>
    public static ConstantMovementData? findConstantMovementData(int id) => s_constantMovements.GetValueOrDefault(id);

    /// <summary>
    /// Both ends are included: 3 and 5 give 3, 4, 5. If last is below first - 1, Enumerable.Range
    /// throws, and here that would happen while the static fields are being set up.
    /// </summary>
    private static IEnumerable<int> Between(int first, int last) => Enumerable.Range(first, last - first + 1);

    /// <summary>
    /// Takes only slots 0 to 7, for which s_slotLetters has an entry; a higher one is out of the
    /// array's range.
    /// </summary>
    private MotionData[] ItemMotions(int slot)
    {
        if (!s_itemMotions.TryGetValue((m_modelNo, slot), out MotionData[]? motions))
        {
            // Every body but MODEL_WOMAN uses the men's files. For a woman and slot 2, motion 1
            // becomes "pc01_f_ar_move1".
            string start = $"pc01_{(m_modelNo == MODEL_WOMAN ? "f" : "m")}_{s_slotLetters[slot]}_";
            // Makes new entries with the same ids, so the shared motionDataTbl keeps its bare name
            // endings for the next body or slot.
            motions = Array.ConvertAll(motionDataTbl, motion => new MotionData(motion.m_id, start + motion.m_name));
            s_itemMotions[(m_modelNo, slot)] = motions;
        }
        return motions;
    }
}
