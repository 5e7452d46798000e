/*
 * Builds the texts that windows show for an item: its marked name, its comment, and the lists of
 * places, classes and sexes in its masks. The setters turn null into an empty string, so the tests
 * on Length need no null check. Lists of names come from two helpers that walk a mask from the
 * lowest number up, and the public methods differ mainly in how they join the names and what they
 * show for none.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The names and descriptions that windows show.</summary>
public sealed partial class ItemDataSet
{
    // What getComment adds: the name of the garment, the repair bonus
    public const int COMMENT_FLAG_NONE = 0, COMMENT_FLAG_WITH_DU = 1, COMMENT_FLAG_WITH_RB = 2;
    public const int COMMENT_FLAG_BASIC = COMMENT_FLAG_NONE, COMMENT_FLAG_ALL = COMMENT_FLAG_WITH_DU | COMMENT_FLAG_WITH_RB;

    private const int ClassesPerLine = 3;
    internal const int BothSexes = 3;
    /// <summary>
    /// The equip point is added to this: the right hand (1) has message 1700 and the shoulder (7)
    /// has 1706.
    /// </summary>
    private const int FirstEquipPointMessage = 1699;

    private static readonly string[] ms_rareNameShortTbl = ["[N]", "[R]", "[SR]", "[LR]"];

    public enum RareNameId
    {
        None, Normal, Rare, SuperRare, LegendRare, Max
    }

    public string stEquipEffectStr = "", stRepairBonus = "", stReinforceBonus = "";
    public bool bDispBrandNew, bDispUniqueChanged;

    private RareNameId m_rareNameId;
    /// <summary>
    /// Stays empty until setRaraNameId is called; from then on it holds one of the four marks.
    /// </summary>
    private string m_rareNameStrShort = "";

    public RareNameId rareNameId => m_rareNameId;

    public string rareNameStrShort => m_rareNameStrShort;

    public void setRaraNameId(RareNameId rareNameId)
    {
        // The table has no entry for None, so Normal becomes index 0 and SuperRare (3) index 2,
        // "[SR]". None, Max and numbers outside the enum also fall back to index 0, which keeps
        // the lookup in range.
        int index = rareNameId is > RareNameId.None and < RareNameId.Max ? rareNameId - RareNameId.Normal : 0;
        m_rareNameId = rareNameId;
        m_rareNameStrShort = ms_rareNameShortTbl[index];
    }

    public void setName(string? name) => stName = name ?? "";

    public void setComment(string? comment) => stComment = comment ?? "";

    public void setEquipEffectStr(string? str) => stEquipEffectStr = str ?? "";

    public bool isName() => stName.Length > 0;

    public bool isDressUpItemName() => stDressUpItemName.Length > 0;

    public bool isEquipEffectStr() => stEquipEffectStr.Length > 0;

    /// <summary>The mark of equipment that has taken the look of a garment.</summary>
    public string getDUStr() => "*";

    /// <returns>The name with its marks for broken, changed or brand-new.</returns>
    public string getName() => WithMarks(stName);

    /// <summary>
    /// The star goes before the finished name, so it also stands in front of the mark for broken.
    /// </summary>
    public string getNameWithDU() => isDressUpFlagTarget() ? getDUStr() + getName() : getName();

    [Spare]
    public string getOldShopName() => WithMarks(rareNameStrShort + stName);

    /// <param name="flags">COMMENT_FLAG bits.</param>
    public string getComment(int flags)
    {
        // The bonus brings its own blank, so that none is left in front of the comment when there
        // is no bonus.
        string bonus = (flags & COMMENT_FLAG_WITH_RB) != 0 && stRepairBonus.Length > 0 ? stRepairBonus + " " : "";
        string garment = (flags & COMMENT_FLAG_WITH_DU) != 0 && isDressUpItemName() ? Texts.ITEM_DRESS_UP_PREFIX + stDressUpItemName : "";
        return bonus + stComment + garment;
    }

    /// <summary>
    /// Gives "----" when no name is found. That includes a mask with only the ring, face or setup
    /// bit, as the names end at the shoulder.
    /// </summary>
    [Spare]
    public string getEquipPointBitName(int equipPointBit) => EachWithBlank(EquipPointNames(equipPointBit)) is { Length: > 0 } names ? names : "----";

    [Spare]
    public string getEquipPointBitNameForPresent(int equipPointBit) => string.Join(' ', EquipPointNames(equipPointBit)) + Texts.ITEM_EQUIP_POINT_SUFFIX;

    /// <returns>Whether it cannot be sold or traded.</returns>
    [Spare]
    public string getFlagStr(int flag)
    {
        // Reads only the mask passed in, so a rental is not reported as untradable here, unlike in
        // isNoTrade.
        string noSell = (flag & ITEM_FLAG_NOSELL) != 0 ? Texts.ITEM_NO_SELL + " " : "";
        string noTrade = (flag & ITEM_FLAG_NOTRADE) != 0 ? Texts.ITEM_NO_TRADE + " " : "";
        return (flag & (ITEM_FLAG_NOSELL | ITEM_FLAG_NOTRADE)) == 0 ? Texts.ITEM_NO_FLAGS : noSell + noTrade;
    }

    [Spare]
    public string getTradeEnableStr() => isPresentable() ? Texts.ITEM_TRADABLE : "";

    [Spare]
    public string getLimitClassStr(int limitClass) =>
        limitClass == GameDataSet.CLASS_BIT_ALL ? Texts.ITEM_FOR_ALL : EachWithBlank(ClassNames(limitClass));

    /// <summary>Fills the list with lines of so many class names each.</summary>
    public bool getLimitClassStrList(List<string> res, int limitClass, int oneSize)
    {
        res.Clear();
        // Chunk throws for a size below 1. The list has already been emptied, so the caller gets
        // no old lines along with the false.
        if (oneSize < 1)
        {
            return false;
        }
        if (limitClass == GameDataSet.CLASS_BIT_ALL)
        {
            res.Add(Texts.ITEM_FOR_ALL);
            return true;
        }
        foreach (string[] line in ClassNames(limitClass).Chunk(oneSize))
        {
            // A full line ends without a blank, a shorter last one with a blank. Five classes at
            // three per line give "A B C" and "D E ".
            res.Add(line.Length == oneSize ? string.Join(' ', line) : EachWithBlank(line));
        }
        return true;
    }

    [Spare]
    public string getItemClassString(int limitClass)
    {
        var lines = new List<string>();
        getLimitClassStrList(lines, limitClass, ClassesPerLine);
        return EachWithBlank(lines);
    }

    /// <summary>
    /// Bit 0 is for men and bit 1 for women; a mask with neither gives an empty text.
    /// </summary>
    [Spare]
    public string getLimitSexStr(int limitSex) => limitSex == BothSexes
        ? Texts.ITEM_FOR_ALL
        : ((limitSex & 1) != 0 ? Texts.ITEM_FOR_MEN : "") + ((limitSex & 2) != 0 ? Texts.ITEM_FOR_WOMEN : "");

    /// <returns>The name of the first set of clothes in which it is equipped; empty without one.</returns>
    public string getEquipedDressUpSlotName()
    {
        // The sub list is used only when the main list is null or empty; the two are never merged.
        int[]? sets = nDressUpLinkMainList is { Length: > 0 } ? nDressUpLinkMainList : nDressUpLinkSubList;
        // The pattern fails for null as well as for an empty list, so no separate checks are
        // needed.
        if (sets is not [int first, ..])
        {
            return "";
        }
        string name = DressupSlotList.NameOf(first);
        // Counts the chosen list alone: a garment that is the main piece of one set gets the plain
        // name, however many sets it is a sub piece of.
        return sets.Length > 1 ? Texts.EQUIP_SET_AND_OTHERS.Replace("<SET>", name) : name;
    }

    /// <summary>
    /// Leaves a blank after the last text too, and gives an empty string for no texts.
    /// </summary>
    private static string EachWithBlank(IEnumerable<string> texts) => string.Concat(texts.Select(static text => text + " "));

    /// <summary>
    /// The range is a start and a count, here points 1 to 7.
    /// </summary>
    private static IEnumerable<string> EquipPointNames(int equipPointBit) => Enumerable.Range(1, ITEM_EQUIP_SLOT_SHOULDER)
        .Where(point => (equipPointBit & (1 << point)) != 0)
        .Select(static point => Util.getGameMessage(FirstEquipPointMessage + point));

    /// <summary>
    /// The position in classNameFull is the class's bit number, so reordering that table would give
    /// classes the wrong names.
    /// </summary>
    private static IEnumerable<string> ClassNames(int limitClass) => classNameFull
        .Where((_, classId) => (limitClass & DispEquipLimitClassBitMask & (1 << classId)) != 0)
        .Select(static message => Util.getGameMessage(message));

    /// <summary>
    /// At most one mark is given. Broken wins and stands in front; changed comes before brand-new,
    /// and both stand behind the name.
    /// </summary>
    private string WithMarks(string name) =>
        isBroken() ? Texts.ITEM_MARK_BROKEN + name
        : bDispUniqueChanged ? name + Texts.ITEM_MARK_CHANGED
        : bDispBrandNew ? name + Texts.ITEM_MARK_NEW
        : name;
}
