/*
 * Builds the page with four gauges and a grid of basic values, and fills it from a player's
 * record. setStatus writes everything and ends in updateStatus, which renews only HP and MP and
 * can be called alone in each frame. Level, skill rank and the values therefore change only with
 * the next setStatus. The labels fetch their own values from the record by StatusId, so this class
 * only passes the record on.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>The first page of the status: level, skill rank, HP, MP and the basic values.</summary>
public sealed class PlayerStatusCapability
{
    private readonly Flow _page;
    private readonly Button m_helpButtonObj;
    private readonly StatusGauge m_levelGauge, m_skillRankGauge, m_hpGauge, m_mpGauge;
    private readonly PlayerStatusParamLabel[] m_paramLabels;

    public PlayerStatusCapability(Flow pages, PlayerStatusWindowControl owner)
    {
        _page = pages.Column("Basics", Sizes.Small);
        Flow gauges = _page.Grid(2, "Gauges");
        gauges.Gap = new(Sizes.Group, Sizes.Base);
        m_levelGauge = new(gauges, "Level", Texts.STATUS_LEVEL, Tones.Gauges.Exp);
        m_skillRankGauge = new(gauges, "SkillRank", Texts.STATUS_SKILL_RANK, Tones.Gauges.Cast);
        m_hpGauge = new(gauges, "Hp", "HP", Tones.Gauges.Hp);
        m_mpGauge = new(gauges, "Mp", "MP", Tones.Gauges.Mp);

        Flow heading = _page.Row("Heading");
        heading.Text("Title", Texts.STATUS_BASICS, tone: Tone.Title).Grow();
        m_helpButtonObj = heading.IconButton("Help", "glyph_help");
        // The button goes along with the text as the second argument of OpenHelpWindow; the lambda
        // reads the field when pressed, after it has been set.
        m_helpButtonObj.OnClick.Add(() => owner.OpenHelpWindow(Texts.STATUS_BASICS_HELP, m_helpButtonObj));

        Flow values = _page.Grid(2, "Values", Sizes.RowGap);
        // Each label adds its cell to the grid when it is made, so this order is the order on the
        // page. A new value needs only a new entry, because setStatus goes through the whole
        // array.
        m_paramLabels =
        [
            new(values, StatusId.STR, Texts.MES_INDEX_STATALLOCATION_STATUS_STR),
            new(values, StatusId.VIT, Texts.MES_INDEX_STATALLOCATION_STATUS_VIT),
            new(values, StatusId.INT, Texts.MES_INDEX_STATALLOCATION_STATUS_INT),
            new(values, StatusId.MND, Texts.MES_INDEX_STATALLOCATION_STATUS_MND),
            new(values, StatusId.AGI, Texts.MES_INDEX_STATALLOCATION_STATUS_AGI),
            new(values, StatusId.DEX, Texts.MES_INDEX_STATALLOCATION_STATUS_DEX),
            new(values, StatusId.ATK, Texts.STATUS_ATTACK),
            new(values, StatusId.DEF, Texts.STATUS_DEFENCE),
            new(values, StatusId.MATK, Texts.STATUS_MAGIC_ATTACK),
        ];
    }

    public bool disp
    {
        // Hides the page only; setStatus and updateStatus still write to it, so it is up to date
        // when shown again.
        set => _page.SetShown(value);
    }

    /// <summary>Writes a value in picture digits, which have another colour when it has a bonus part.</summary>
    /// <param name="unit">Follows the digits.</param>
    [Spare]
    public static void setPoint(ZQUINumberSprite sprite, int point, int passive, string unit = "") =>
        sprite.SetNumber($"{point}{unit}", "STATUS", passive >= 1 ? "MAX" : "");

    public void initialize(bool enableHelp) => m_helpButtonObj.SetShown(enableHelp);

    public void setStatus(PlayerDataSet status)
    {
        foreach (PlayerStatusParamLabel label in m_paramLabels)
        {
            label.SetStatus(status);
        }
        // The gauge gets the level, the present experience and the figure from GetNextLevel; the
        // skill rank follows the same pattern.
        m_levelGauge.ShowLevel(status.GetLevel(), status.GetNowExp(), status.GetNextLevel());
        m_skillRankGauge.ShowLevel(status.GetSkillLevel(), status.GetNowSkillExp(), status.GetNextSkillLevel());
        updateStatus(status);
    }

    /// <summary>HP and MP, in every frame.</summary>
    public void updateStatus(PlayerDataSet status)
    {
        // One pair on the stack serves both gauges, so the frequent calls allocate no array for
        // it.
        Span<int> pair = stackalloc int[2];
        status.GetHP(pair);
        // HP must be shown before GetMana runs, since that call overwrites the same two places.
        m_hpGauge.Show(pair[0], pair[1]);
        status.GetMana(pair);
        m_mpGauge.Show(pair[0], pair[1]);
    }
}
