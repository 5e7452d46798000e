/*
 * Builds three sheets of values, of which a pager shows one at a time. The constructor turns the
 * table s_sheets into grids of labels and collects the labels in m_paramLabels, so setStatus can
 * fill all sheets in one pass, hidden ones included. Hit and healing stand apart, because their
 * numbers come from methods of the record and not through a StatusId. Turning the pager leads to
 * ShowSheet.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>The second page of the status: the values of a fight, and the resistances to attacks and to ailments.</summary>
public sealed class PlayerStatusCapability2
{
    /// <summary>For each sheet its values, with the numbers of their captions.</summary>
    private static readonly (StatusId Id, int Title)[][] s_sheets =
    [
        [
            (StatusId.CRITICAL_HIT_RATE, 3344), (StatusId.CRITICAL_HIT_DMG_RATE, 3346),
            (StatusId.CRITICAL_MAGIC_RATE, 3345), (StatusId.CRITICAL_MAGIC_DMG_RATE, 3347),
            (StatusId.GUARD, 3335), (StatusId.GUARD_DMG_RATE, 3350),
            (StatusId.DEF_DMG_RATE, 3348), (StatusId.CASTING_SPD, 3349),
            (StatusId.AVOID_RATE, 3166),
        ],
        [
            (StatusId.RST_PHYSICAL, 3351), (StatusId.RST_MAGIC, 3352),
            (StatusId.RST_FIRE, 3353), (StatusId.RST_WATER, 3354),
            (StatusId.RST_WIND, 3355), (StatusId.RST_EARTH, 3356),
            (StatusId.RST_HOLY, 3357), (StatusId.RST_DARK, 3358),
        ],
        [
            (StatusId.RST_CRITICAL, 3359), (StatusId.RST_SLEEP, 3360),
            (StatusId.RST_STUN, 3361), (StatusId.RST_POISON, 3362),
            (StatusId.RST_SILENCE, 3363), (StatusId.RST_ROOT, 3364),
            (StatusId.RST_SNARE, 3365),
        ],
    ];

    private readonly Flow _page;
    private readonly Flow[] _sheets;
    private readonly StatusPager m_panelPager;
    private readonly Button m_helpButtonObj;
    /// <summary>
    /// Holds 25 labels after construction: 9, 8 and 7 from the table and the one for stone. Hit and
    /// healing are not among them.
    /// </summary>
    private readonly List<PlayerStatusParamLabel> m_paramLabels = [];
    /// <summary>
    /// Both carry StatusId.NONE, for which the SetStatus that takes a record writes an empty text.
    /// They must be set through the one that takes a number.
    /// </summary>
    private readonly PlayerStatusParamLabel m_hitLabel, m_healLabel;

    public PlayerStatusCapability2(Flow pages, PlayerStatusWindowControl owner)
    {
        _page = pages.Column("Details");
        // The titles must stay in the order and number of s_sheets, since the page number is used
        // as the index of the sheet.
        m_panelPager = new(_page, Texts.STATUS_FIGHT, Texts.STATUS_RESIST_ATTACKS, Texts.STATUS_RESIST_AILMENTS);
        m_helpButtonObj = m_panelPager.Row.IconButton("Help", "glyph_help");
        m_helpButtonObj.OnClick.Add(() =>
            owner.OpenHelpWindow(m_panelPager.Page == 0 ? Texts.STATUS_FIGHT_HELP : Texts.STATUS_RESISTANCE_HELP, m_helpButtonObj));

        // The spread runs BuildSheet for each entry at once, so the sheets and their labels exist
        // before the lines below add to the first and the last.
        _sheets = [.. s_sheets.Select(BuildSheet)];
        m_hitLabel = new(_sheets[0], StatusId.NONE, Texts.STATUS_HIT);
        m_healLabel = new(_sheets[0], StatusId.NONE, Texts.STATUS_HEALING);
        // Joins the common list, so setStatus fills it like the labels from the table.
        m_paramLabels.Add(new(_sheets[^1], StatusId.RST_STONE, Texts.STATUS_RESIST_STONE));
        // ShowSheet is reached only through this event, so it is attached before the first page is
        // shown.
        m_panelPager.Turned += ShowSheet;
        m_panelPager.Show(0);
    }

    public bool disp
    {
        set => _page.SetShown(value);
    }

    public void initialize(bool enableHelp)
    {
        m_helpButtonObj.SetShown(enableHelp);
        // Goes back to the first sheet, whichever was open before.
        m_panelPager.Show(0);
    }

    public void setStatus(PlayerDataSet status)
    {
        m_paramLabels.ForEach(label => label.SetStatus(status));
        m_hitLabel.SetStatus(status.GetHit());
        m_healLabel.SetStatus(status.GetHeal());
    }

    private Flow BuildSheet((StatusId Id, int Title)[] values, int index)
    {
        Flow sheet = _page.Grid(2, $"Sheet{index}", Sizes.RowGap);
        // The caption is looked up here by its message number, once; later calls change the value
        // only. AddRange makes the labels right away, in table order.
        m_paramLabels.AddRange(values.Select(value => new PlayerStatusParamLabel(sheet, value.Id, Util.getGameMessage(value.Title))));
        return sheet;
    }

    private void ShowSheet(int page)
    {
        foreach ((int index, Flow sheet) in _sheets.Index())
        {
            // For page 1, sheet 1 is shown and sheets 0 and 2 are hidden.
            sheet.SetShown(index == page);
        }
    }
}
