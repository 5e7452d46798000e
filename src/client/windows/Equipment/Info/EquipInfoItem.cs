/*
 * Shows the status of one item as captioned lines in a column, coloured by comparison with the
 * worn item. The constructor builds the lines once; setStatus then hides them all, and Write and
 * Run switch back on just those that get a value, so a line nobody writes stays away. Equipment
 * and garments take separate branches but share labels: the bonus line holds the repair bonus of
 * one and the reinforcement level of the other. The lines and the message label exclude each other
 * through dispInfo, so a text given to setMessage is seen only while dispInfo is false.
 */
using static yxMobile.EquipDressupWindowControl;

namespace yxMobile;

/// <summary>The status of one item, a value a line. What is better than the worn item is green, what is worse or forbids it is red.</summary>
[Spare]
public sealed class EquipInfoItem
{
    /// <summary>
    /// At exactly 100 the experience line of equipment shows a text in place of the percentage;
    /// garments print the number as it is.
    /// </summary>
    private const int FullyForged = 100, CursorSize = 20, MarkSize = 24;

    /// <summary>
    /// Its active state is the only record of dispCursor; there is no separate flag to keep in
    /// step.
    /// </summary>
    private readonly Sprite m_cursorObj;

    /// <summary>The item is worn by the present class; by another one.</summary>
    private readonly Sprite[] m_equipMark;
    private readonly Label m_name, m_noEquipLabel, m_repairLabel, m_attackLabel, m_defenseLabel, m_delayLabel, m_guardLabel, m_elementalLabel, m_levelLabel,
        m_sexLabel, m_expLabel, m_conditionLabel, m_repairableLabel, m_costLabel;
    private readonly EquipScrollLabel m_jobScrollLabel, m_equipScrollLabel, m_reinforceScrollLabel;
    private readonly Flow m_equipObj;

    public EquipInfoItem(Flow column)
    {
        Flow head = column.Row("Head", Sizes.Small);
        m_cursorObj = head.Glyph("Cursor", "glyph_chevron-right", Tone.Title, CursorSize);
        m_name = head.Text("Name").Grow();
        // setItemName reaches these by index, so the order must stay: 0 for the present class, 1
        // for another.
        m_equipMark = [head.Icon("Worn", "EQUIP_MINIICON", MarkSize), head.Icon("WornByOther", "EQUIP_OTHER_MINIICON", MarkSize)];
        m_noEquipLabel = column.Paragraph("NoEquipment", Texts.MES_INDEX_EQUIP_WINDOW_SELECT_NO_EQUIPED, tone: Tone.Second);
        m_equipObj = column.Column("Status", Sizes.Hair);
        m_repairLabel = m_equipObj.Value("Bonus", Texts.BAG_REINFORCED);
        m_attackLabel = m_equipObj.Value("Attack", Texts.MES_INDEX_SP_00718);
        m_defenseLabel = m_equipObj.Value("Defence", Texts.MES_INDEX_SP_00719);
        m_delayLabel = m_equipObj.Value("Delay", Texts.MES_INDEX_SP_00720);
        m_guardLabel = m_equipObj.Value("Guard", Texts.MES_INDEX_SP_00764);
        m_elementalLabel = m_equipObj.Value("Element", Texts.MES_INDEX_SP_00724);
        m_levelLabel = m_equipObj.Value("Level", Texts.MES_INDEX_SP_00721);
        m_jobScrollLabel = AddRunningLine("Classes", Texts.MES_INDEX_SP_00723);
        m_sexLabel = m_equipObj.Value("Sex", Texts.MES_INDEX_SP_00722);
        m_equipScrollLabel = AddRunningLine("Effect", Texts.MES_INDEX_SP_00725);
        m_reinforceScrollLabel = AddRunningLine("Potential", Texts.MES_INDEX_SP_00754);
        m_expLabel = m_equipObj.Value("Experience", Texts.FORGE_EXP);
        m_costLabel = m_equipObj.Value("Cost", Texts.FORGE_COST);
        m_conditionLabel = m_equipObj.Value("Condition", Texts.MES_INDEX_SP_00717);
        m_repairableLabel = m_equipObj.Value("RepairsLeft", Texts.MES_INDEX_SP_REPAIR_LEFT);
        // Starts on the message, so that the lines, still without values, are not seen before the
        // first setStatus.
        dispInfo = dispCursor = false;
    }

    /// <summary>False shows the message in place of the lines.</summary>
    public bool dispInfo
    {
        get => m_equipObj.Node.Active;
        set
        {
            m_equipObj.SetShown(value);
            m_noEquipLabel.SetShown(!value);
        }
    }

    public bool dispCursor
    {
        get => m_cursorObj.Node.Active;
        set => m_cursorObj.SetShown(value);
    }

    public void setItemName(string itemName, bool isEquipMark, bool isEquipOtherMark, bool enable)
    {
        m_name.Toned(enable ? Tone.Main : Tone.Bad).Text = itemName;
        m_equipMark[0].SetShown(isEquipMark);
        m_equipMark[1].SetShown(isEquipOtherMark);
    }

    /// <summary>
    /// Sets the tone again because setStatus may have left this label red with its message about
    /// looks.
    /// </summary>
    public void setMessage(string msg) => m_noEquipLabel.Toned(Tone.Second).Text = msg;

    /// <param name="jobId">The class that would wear it.</param>
    /// <param name="baseItemDataSet">What the slot holds; null for nothing to compare with.</param>
    /// <param name="totalCost">Of all pieces beside a garment; its slots must hold that much.</param>
    public void setStatus(int jobId, ItemDataSet itemDataSet, ItemDataSet? baseItemDataSet, bool isDressUp, EquipType equipType, int totalCost)
    {
        if (isDressUp && equipType == EquipType.Appearance)
        {
            dispInfo = false; // a look has no values
            m_noEquipLabel.Toned(Tone.Bad).Text = Texts.MES_INDEX_EQUIP_APPEARANCE_STATUS_INFO;
            return;
        }

        dispInfo = true;
        // Clears what the item before has switched on; without this a ring would keep the repair
        // bonus line of the sword shown before it.
        foreach (Node line in m_equipObj.Node.Children)
        {
            line.Active = false;
        }

        // These two lines serve both kinds of item. They must come after the loop, which would
        // hide them again.
        Write(m_repairableLabel, $"{itemDataSet.nReapirLeftCount}");
        Run(m_equipScrollLabel, itemDataSet.stEquipEffectStr);
        if (isDressUp)
        {
            // Only the main garment of a slot gets its attack, defence and condition shown; other
            // pieces end with their cost.
            ShowGarment(itemDataSet, baseItemDataSet, counts: equipType == EquipType.Main, totalCost);
        }
        else
        {
            ShowEquipment(jobId, itemDataSet, baseItemDataSet);
        }
    }

    private static void Write(Label line, string text, Tone tone = Tone.Main)
    {
        line.Toned(tone).Text = text;
        // The parent is the row that holds caption and value, and it is the row that setStatus
        // hides.
        line.Node.Parent!.Active = true;
    }

    /// <summary>An empty text leaves the line away.</summary>
    private void Run(EquipScrollLabel line, string text, bool isAllowed = true)
    {
        if (text.Length > 0)
        {
            line.Node.Parent!.Active = true;
            // The running label takes a plain colour, so the tone has to be resolved here for the
            // ground on which the lines stand.
            line.startAnim(text, (isAllowed ? Tone.Main : Tone.Bad).On(m_equipObj.IsOnPaper));
        }
    }

    /// <summary>
    /// The larger value is the better one: 120 against a worn 100 is green, 90 is red, 100 is
    /// neutral. With nothing worn the change counts as 0, so the value stays neutral too.
    /// </summary>
    private static void Compare(Label line, ItemDataSet item, ItemDataSet? worn, Func<ItemDataSet, int> value)
    {
        int change = worn is null ? 0 : value(item).CompareTo(value(worn));
        Write(line, $"{value(item)}", change switch { < 0 => Tone.Bad, > 0 => Tone.Good, _ => Tone.Main });
    }

    private void ShowEquipment(int jobId, ItemDataSet item, ItemDataSet? worn)
    {
        // A ring gets no bonus line at all, while other equipment without a bonus shows "--".
        if (!item.isRing())
        {
            Write(m_repairLabel, item.stRepairBonus.Length > 0 ? item.stRepairBonus : "--");
        }

        Compare(m_attackLabel, item, worn, static one => one.nEquipWeaponDmg);
        Compare(m_defenseLabel, item, worn, static one => one.nEquipArmorDef);
        Compare(m_delayLabel, item, worn, static one => one.nEquipWeaponDelay);
        Compare(m_guardLabel, item, worn, static one => one.nEquipGuard);
        // Class and level are checked for the jobId handed in, not for the class being played, so
        // the view can be asked about any class.
        Run(m_jobScrollLabel, item.getItemClassString(item.nEquipLimitClassBit), item.checkEquipLimitClass(GameDataSet.getClassBit(jobId)));
        Run(m_reinforceScrollLabel, item.getPotentialInfo());
        Write(m_levelLabel, $"{item.nEquipLimitLevel}", item.checkEquipLimitLevel(Game.m_myStatus.GetJobLevel(jobId)) ? Tone.Main : Tone.Bad);
        // A negative progress leaves the line hidden; 0 is still shown, as "0%".
        if (item.getForgeExpProgress() is >= 0 and var progress)
        {
            Write(m_expLabel, progress == FullyForged ? Texts.MES_INDEX_SP_00715 : $"{progress}%");
        }

        ShowCondition(item);
    }

    /// <param name="counts">It is the one whose values count in its slot, not one beside it.</param>
    private void ShowGarment(ItemDataSet item, ItemDataSet? worn, bool counts, int totalCost)
    {
        CDressUpReinforceWindow rules = Game.m_dressUpReinforceWindow;
        Write(m_repairLabel, item.nDressUpReinforceLv > 0 ? $"{item.nDressUpReinforceLv}" : "--");
        Write(m_expLabel, $"{item.getDressUpExpProgress()}%");
        Write(m_sexLabel, item.getLimitSexStr(item.nUseLimitSexBit), item.checkUseLimitSex(Game.m_myStatus.GetSexBit()) ? Tone.Main : Tone.Bad);
        // The number is what the garment itself costs, but the colour judges what it can carry: a
        // main cost of 10 turns red at a totalCost of 12 and stays neutral at 10.
        Write(m_costLabel, $"{rules.getReinforceSettingSubCost(item)}", rules.getReinforceSettingMainCost(item) < totalCost ? Tone.Bad : Tone.Main);
        if (!counts)
        {
            return;
        }

        Compare(m_attackLabel, item, worn, static one => one.nEquipWeaponDmg);
        Compare(m_defenseLabel, item, worn, static one => one.nEquipArmorDef);
        if (item.isDispElementalPower())
        {
            Write(m_elementalLabel, $"{item.getDispElementalPower()}");
        }

        ShowCondition(item);
    }

    private void ShowCondition(ItemDataSet item) => Write(m_conditionLabel, $"{VrEquipItem.ConditionOf(item)}%");

    /// <summary>
    /// The running label must sit directly in the row beside its caption, since Run shows the line
    /// through the label's parent.
    /// </summary>
    private EquipScrollLabel AddRunningLine(string name, string caption)
    {
        Flow line = m_equipObj.Row(name, Sizes.Small);
        line.Text("Caption", caption, tone: Tone.Second);
        return EquipScrollLabel.On(line, "Text");
    }
}
