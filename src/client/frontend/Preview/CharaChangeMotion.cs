/*
 * Chooses and starts the motion for a tapped preview character. Each call of changeCharaMotion
 * takes the next entry of a motion table; where that entry is MOTION_ATK1, AttacksOf finds the
 * list for the model's weapon and a random number picks from it. TakeStance is separate and keeps
 * no state.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Picks the motion that a previewed character plays when it is tapped: an attack that suits its weapon.</summary>
public sealed class CharaChangeMotion
{
    // Motion numbers of ORVPlayerCharacter, by weapon.
    private static readonly int[] s_lance = [19, 23, 24, 31, 32, 33, 36, 37, 38];
    private static readonly int[] s_claw = [4, 6, 19, 23, 24, 36, 37, 38, 39];
    private static readonly int[] s_glove = [4, 19, 23, 24, 36, 37, 38, 39];
    private static readonly int[] s_bible = [4, 24, 35, 36, 37, 38];
    private static readonly int[] s_staff = [4, 23, 24, 31, 32, 33, 34, 36];
    private static readonly int[] s_kunai = [50, 52];
    private static readonly int[] s_twoSwords = [4, 6, 23, 24, 31, 32, 33, 36, 37, 38];
    /// <summary>
    /// The list for two swords with 51 added.
    /// </summary>
    private static readonly int[] s_katana = [4, 6, 23, 24, 31, 32, 33, 36, 37, 38, 51];
    private static readonly int[] s_bowAndArrow = [152, 153, 154];
    private static readonly int[] s_bow = [86, 87, 88];
    private static readonly int[] s_other = [4, 23, 24, 31, 32, 33, 36, 37, 38];
    private static readonly int[] s_gun = [ORVPlayerCharacter.MOTION_ATK4];

    private readonly Random m_rand = new(JavaSystem.currentTimeMillisStatic());
    /// <summary>
    /// MOTION_ATK1 serves here as a mark for "pick by weapon" and is not itself played from this
    /// entry.
    /// </summary>
    private readonly CharaMotionData[] m_charaMotionTable = [new(ORVPlayerCharacter.MOTION_ATK1, m_repeat: false)];
    private int m_charaMotionIndex;

    /// <summary>Lets a character stand as its weapon asks.</summary>
    public static void TakeStance(ORVPlayerCharacter model)
    {
        // The gun goes first: a model with both gun and kunai gets only the long-range form.
        bool hasGun = model.findWeaponType(WEAPON_TYPE_GUN);
        model.setActionForm(isLongRangeAttack: hasGun, isUnexpectedTwistAttack: !hasGun && model.findWeaponType(WEAPON_TYPE_KUNAI));
    }

    /// <param name="dir">Has no effect.</param>
    public void changeCharaMotion(ORVPlayerCharacter? viewModel, int dir)
    {
        if (viewModel is null)
        {
            return;
        }
        CharaMotionData next = m_charaMotionTable[m_charaMotionIndex];
        // Wraps round at the end of the table; with one entry the index stays 0, as (0 + 1) % 1 is
        // 0.
        m_charaMotionIndex = (m_charaMotionIndex + 1) % m_charaMotionTable.Length;
        int motion = next.m_motionId;
        if (motion == ORVPlayerCharacter.MOTION_ATK1)
        {
            int[] attacks = AttacksOf(viewModel);
            // The index runs from 0 to Length - 1, so a kunai gives 50 or 52. Every list needs at
            // least one entry.
            motion = attacks[m_rand.nextInt(attacks.Length)];
        }
        viewModel.changeAction(motion, next.m_repeat, force: true);
    }

    /// <summary>
    /// The first match wins, so the order matters. Two swords are tested before the katana, so a
    /// model that meets both tests never gets motion 51. A bow needs a second test, for the arrow,
    /// to choose between its two lists.
    /// </summary>
    private static int[] AttacksOf(ORVPlayerCharacter model) =>
        model.findWeaponType(WEAPON_TYPE_GUN) ? s_gun
        : model.findWeaponType(WEAPON_TYPE_LANCE) ? s_lance
        : model.findWeaponType(WEAPON_TYPE_CLAW) ? s_claw
        : model.findWeaponType(WEAPON_TYPE_GLOVE) ? s_glove
        : model.findWeaponType(WEAPON_TYPE_BIBLE) ? s_bible
        : model.findWeaponType(WEAPON_TYPE_WAND) || model.findWeaponType(WEAPON_TYPE_STAFF) ? s_staff
        : model.findWeaponType(WEAPON_TYPE_KUNAI) ? s_kunai
        : model.isTwoSword() ? s_twoSwords
        : model.findWeaponType(WEAPON_TYPE_KATANA) ? s_katana
        : model.findWeaponType(WEAPON_TYPE_BOW) ? model.findWeaponTypeR(WEAPON_TYPE_ARROW) ? s_bowAndArrow : s_bow
        : s_other;

    public readonly record struct CharaMotionData(int m_motionId, bool m_repeat);
}
