using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>What an achievement gives: up to two items, and points.</summary>
internal sealed class AchievementRewardLines
{
    private const int Items = 2;

    private readonly Label[] _items = new Label[Items];
    private readonly Label _points;

    public AchievementRewardLines(Flow paper)
    {
        Flow lines = paper.Row("Rewards", Sizes.Group).Aligned(paper.ContentAt);
        for (int i = 0; i < Items; i++)
        {
            _items[i] = Line(lines, $"Item{i}", "sign_gift");
        }
        _points = Line(lines, "Points", "sign_draws");
    }

    /// <param name="suffix">Behind each count.</param>
    public void Show(AchievementData entry, string suffix)
    {
        for (int i = 0; i < Items; i++)
        {
            bool has = i < entry.m_rewardItemList.Count;
            _items[i].Text = has ? $"{entry.m_rewardItemList[i].m_itemName}\n{entry.m_rewardItemList[i].m_num}{suffix}" : "";
            _items[i].Node.Parent!.Active = has;
        }
        _points.Text = $"{Texts.MES_INDEX_ACHIEVEMENT_GACHA_POINT_GET_MSG}\n{entry.m_rewardPoint}{suffix}";
        _points.Node.Parent!.Active = entry.m_rewardPoint >= 1;
    }

    private static Label Line(Flow lines, string name, string icon)
    {
        Flow line = lines.Row(name, Sizes.Small).On(Ground.Well);
        line.Icon("Icon", icon, Sizes.SmallButton);
        return line.Text("Label");
    }
}
