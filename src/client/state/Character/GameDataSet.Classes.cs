/*
 * Maps class ids to names and to bits, where id n has the bit 1 << n, so that a set of classes
 * fits into one int. The mask for item limits is static but computed from the player's own status,
 * so UpdateDispEquipLimitClassBitMask has to run again after the class or JobBit changes. Until
 * its first run the mask holds the five base classes.
 */
namespace yxMobile;

/// <summary>The classes and sexes of characters.</summary>
public sealed partial class GameDataSet
{
    public const int CLASS_INVALID = -1, CLASS_FIGHTER = 0, CLASS_WIZARD = 1, CLASS_CLERIC = 2, CLASS_ENCHANTER = 3, CLASS_THIEF = 4;
    public const int CLASS_GUARDIAN = 5, CLASS_ASSASSIN = 6, CLASS_BISHOP = 7, CLASS_WARLOCK = 8, CLASS_MAGICKNIGHT = 9, CLASS_MONK = 10;
    public const int CLASS_DGBUSTER = 11, CLASS_DGLANCER = 12, CLASS_DGSABER = 13, CLASS_SAMURAI = 14, CLASS_NINJA = 15, CLASS_MAX = 16;
    public const int CLASS_BIT_ALL = 0xFFFF, CLASS_BIT_BASE_CLASS = 0x1F, CLASS_BIT_HI_CLASS = 0xFFE0, CLASS_BIT_PORV_DISP_MASK = 0xFFF7;
    public const int SEX_TYPE_MALE = 0, SEX_TYPE_FEMALE = 1, SEX_BIT_MALE = 1, SEX_BIT_FEMALE = 2, SEX_BIT_ALL = 3;

    /// <summary>Only characters that have one of these classes hear of it.</summary>
    private const int SecretClassBits = 1 << CLASS_ENCHANTER | 1 << CLASS_SAMURAI | 1 << CLASS_NINJA;

    /// <summary>Bits of the classes that items name in their limits.</summary>
    private static int ms_dispEquipLimitClassBitMask = CLASS_BIT_BASE_CLASS;

    public static int DispEquipLimitClassBitMask => ms_dispEquipLimitClassBitMask;

    /// <summary>
    /// The cast turns negative ids such as CLASS_INVALID into huge numbers, so one comparison
    /// catches both ends. They get the last short name, even when the full one is asked for.
    /// </summary>
    public static string getClassName(int n, bool bFullName) =>
        (uint)n >= CLASS_MAX ? classNameShort[^1] : bFullName ? Util.getGameMessage(classNameFull[n]) : classNameShort[n];

    /// <summary>The full names of the classes, each behind <paramref name="head"/>.</summary>
    [Spare]
    public static string getClassBitStrList(int classBit, string head, string sep) =>
        string.Join(sep, Enumerable.Range(0, CLASS_MAX).Where(id => (classBit & getClassBit(id)) != 0).Select(id => head + getClassName(id, true)));

    /// <summary>
    /// CLASS_THIEF (4) gives 16. An id out of range gives 0, which matches no mask.
    /// </summary>
    public static int getClassBit(int classId) => (uint)classId < CLASS_MAX ? 1 << classId : 0;

    public static int getSexModelAddIndex(int sex) => sex == SEX_TYPE_FEMALE ? 1 : 0;

    public static int getClassTextureNo(int classId) => 1;

    public int getMyClassBit() => m_myStatus.GetClassBit();

    /// <summary>
    /// &amp; binds before |, so the secret classes are taken out first: 0xFFFF without 0xC008
    /// leaves 0x3FF7. The player's own bits are added afterwards and can bring one back; 0x8000
    /// makes it 0xBFF7.
    /// </summary>
    public void UpdateDispEquipLimitClassBitMask() =>
        ms_dispEquipLimitClassBitMask = CLASS_BIT_ALL & ~SecretClassBits | getMyClassBit() | unchecked((int)m_myStatus.JobBit);
}
