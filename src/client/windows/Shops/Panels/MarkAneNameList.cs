/*
 * Lists the classes allowed to wear an item, each as a sign with a name in a grid of three
 * columns. ItemInit clears the grid and builds it again from the item's class bits, so it can be
 * called for one item after another.
 */
namespace yxMobile;

/// <summary>The classes that may wear a piece of equipment.</summary>
[Spare]
public sealed class MarkAneNameList(Flow pane)
{
    private const int Columns = 3, NamesWanted = 3;

    /// <summary>By class. The fourth is no more.</summary>
    private static readonly string[] m_classMapping =
    [
        "ICO_CMN_ARMORJOB_FIGHTER", "ICO_CMN_ARMORJOB_WIZARD", "ICO_CMN_ARMORJOB_CLERIC", "", "ICO_CMN_ARMORJOB_THIEF", "ICO_CMN_ARMORJOB_GUARDIAN",
        "ICO_CMN_ARMORJOB_ASSASSIN", "ICO_CMN_ARMORJOB_BISHOP", "ICO_CMN_ARMORJOB_WARLOCK", "ICO_CMN_ARMORJOB_MAGICKNIGHT", "ICO_CMN_ARMORJOB_MONK",
        "ICO_CMN_ARMORJOB_DGBUSTER", "ICO_CMN_ARMORJOB_DGLANCER", "ICO_CMN_ARMORJOB_DGSABER", "ICO_CMN_ARMORJOB_SAMURAI", "ICO_CMN_ARMORJOB_NINJA",
    ];

    private readonly Flow m_Grid = pane.Grid(Columns, "Classes");

    public void ItemInit(ItemDataSet item)
    {
        m_Grid.Clear();
        for (int job = 0; job < m_classMapping.Length; job++)
        {
            // The place in m_classMapping is the number of the bit: place 4, the thief, is tested
            // with 16. The blank entry keeps those behind it on their bits.
            int bit = 1 << job;
            if (job != GameDataSet.CLASS_ENCHANTER && (item.nEquipLimitClassBit & bit) != 0)
            {
                List<string> names = [];
                // The mask has a single bit, so the first name is taken; an empty list leaves the
                // label blank.
                item.getLimitClassStrList(names, bit, NamesWanted);
                var mark = new MarkAneName(m_Grid);
                mark.sprite.SpriteName = m_classMapping[job];
                mark.Label.Text = names.FirstOrDefault() ?? "";
            }
        }
    }
}
