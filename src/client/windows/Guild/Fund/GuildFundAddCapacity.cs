using static yxMobile.GuildFundItemListWindow;

namespace yxMobile;

/// <summary>More room for members or vice masters: what there is, what there will be, and the way to the list of all steps.</summary>
public sealed class GuildFundAddCapacity
{
    private readonly Flow _panel;
    private readonly Node _popups;
    private readonly Label m_title, m_info, m_num, m_max;
    private List<FundItemInfo> m_fundItemInfoList = [];
    private GuildFundMasterItem? m_masterItem;
    private int m_buyCount;
    private string masterListTitle = "";

    public GuildFundAddCapacity(Flow panel, Node popups)
    {
        (_panel, _popups) = (panel, popups);
        m_title = panel.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        m_info = panel.Paragraph("Info");
        Flow numbers = panel.Row("Numbers").On(Ground.Well).Holding(Pivot.Centre);
        m_num = numbers.Text("Now", style: TextStyle.Number);
        numbers.Glyph("Way", "glyph_arrow-right", Tone.Second);
        m_max = numbers.Text("Then", style: TextStyle.Number, tone: Tone.Good);
        panel.Button("Steps", Texts.GUILD_ALL_STEPS, icon: "glyph_format-list-bulleted", height: Sizes.SmallButton).OnClick.Add(OnClickDetailButton);
    }

    /// <returns>The steps that cost something, in their order, and how many of them the guild has.</returns>
    /// <param name="entries">All steps of a kind, the first one first.</param>
    /// <param name="nowFundId">The step that can be bought now.</param>
    public static (List<FundItemInfo> Steps, int Bought) StepsOf(IReadOnlyList<FundItemData> entries, int nowFundId)
    {
        List<FundItemInfo> steps = [];
        int bought = 0, next = entries.Count > 0 ? entries[0].m_nextId : 0, room = entries.Count > 0 ? entries[0].m_maxNum : 0;
        for (int links = 1; links < entries.Count && next != 0; links++) // a chain that runs in circles ends too
        {
            if (entries.FirstOrDefault(entry => entry.m_fundId == next) is not { } step)
            {
                break;
            }

            bought = step.m_fundId == nowFundId ? steps.Count : bought;
            if (step.m_miniKorb != 0)
            {
                steps.Add(new(step.m_miniKorb, room, step.m_maxNum));
            }

            (next, room) = (step.m_nextId, step.m_maxNum);
        }

        return (steps, bought);
    }

    public void SetShown(bool shown) => _panel.SetShown(shown);

    public bool isOpenDialog() => m_masterItem.Live();

    public void initialize(FundType fundType, int num, int max, IReadOnlyList<FundItemData> entries, int nowFundId)
    {
        (m_title.Text, m_info.Text, masterListTitle) = fundType switch
        {
            FundType.ADDSubMasterNum => (Texts.MES_INDEX_GUILD_FUND_ITEM_SUB_MUSTER_LABEL, Texts.MES_INDEX_GUILD_FUND_ITEM_SUB_MUSTER_LABEL2,
                Texts.MES_INDEX_GUILD_FUND_ITEM_SUB_MUSTER_COST_LABEL),
            FundType.AddMemberNum => (Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_LABEL, Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_LABEL3,
                Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_COST_LABEL),
            _ => ("", "", ""),
        };
        (m_num.Text, m_max.Text) = ($"{num}", $"{max}");
        (m_fundItemInfoList, m_buyCount) = StepsOf(entries, nowFundId);
    }

    public void OnClickDetailButton()
    {
        m_masterItem = Popups.Open<GuildFundMasterItem>(_popups, GuildFundMasterItem.Path, 100);
        m_masterItem.initialize(masterListTitle, m_buyCount, m_fundItemInfoList);
    }

    /// <summary>A step with a price: how many there can be before it and after it.</summary>
    public sealed record FundItemInfo(long price, int num, int maxNum);
}
