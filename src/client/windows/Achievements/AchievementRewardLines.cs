/*
 * Draws the lines of a reward for both the details and the reward page. The constructor makes a
 * fixed set of lines, two for items and one for points, in a small or a large form. Show then
 * fills them for each entry and hides those without content, so nothing is built again when the
 * entry changes.
 */
using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>What an achievement gives: up to two items, and points.</summary>
internal sealed class AchievementRewardLines
{
    private const int Items = 2, LargeSign = 96, Light = 192;

    private readonly (Label Text, Sprite Picture)[] _items = new (Label, Sprite)[Items];
    private readonly Label _points;

    /// <summary>Stands behind each number.</summary>
    private readonly string _suffix;

    /// <param name="isLarge">The player has just received them, and the page is about them.</param>
    public AchievementRewardLines(Flow paper, bool isLarge = false)
    {
        _suffix = isLarge ? Texts.MES_INDEX_ACHIEVEMENT_REWARD_SUFFIX : Texts.MES_INDEX_COMMON_COUNT_SUFFIX;
        Flow lines = paper.Row("Rewards", Sizes.Group).Aligned(paper.ContentAt);
        for (int i = 0; i < Items; i++)
        {
            _items[i] = Line(lines, $"Item{i}", "sign_gift", isLarge);
        }
        (_points, _) = Line(lines, "Points", "sign_draws", isLarge);
    }

    public void Show(AchievementData entry)
    {
        // Runs over the lines and not over the rewards: with one item the second line is hidden,
        // and a third item would not be shown.
        for (int i = 0; i < Items; i++)
        {
            (Label text, Sprite picture) = _items[i];
            bool has = i < entry.m_rewardItemList.Count;
            text.Text = has ? $"{entry.m_rewardItemList[i].m_itemName}\n{entry.m_rewardItemList[i].m_num}{_suffix}" : "";
            // The parent is the whole line, so picture and text vanish together.
            text.Node.Parent!.Active = has;
            picture.SpriteName = has ? PictureOf(entry.m_rewardItemList[i].m_itemName) : "";
        }
        _points.Text = $"{Texts.MES_INDEX_ACHIEVEMENT_GACHA_POINT_GET_MSG}\n{entry.m_rewardPoint}{_suffix}";
        // Points of 0 hide their line.
        _points.Node.Parent!.Active = entry.m_rewardPoint >= 1;
    }

    /// <summary>The server names rewards only; the bag knows how those look that the player has.</summary>
    private static string PictureOf(string item) => Game.findItemDataSet(item) is { } own
        ? GuiImage.getItemIconSpriteName(DrawItemUtility.getItemIconNo(Game, own, forceUseBaseItemSrcId: false, isThumbnail: false)) : "sign_gift";

    /// <summary>
    /// Both forms must put the label directly into the line's outermost node, because Show hides a
    /// line through the label's parent.
    /// </summary>
    private static (Label Text, Sprite Picture) Line(Flow lines, string name, string icon, bool isLarge)
    {
        if (isLarge)
        {
            Flow lit = lines.Column(name, Sizes.Small).Holding(Pivot.Top), stage = lit.Pile("Stage").Holding(Pivot.Centre);
            // The glow goes into the pile before the sign, so that the sign lies over it.
            stage.Icon("Light", "glow", Light).Colour = Tones.Reward;
            Sprite sign = stage.Icon("Icon", icon, LargeSign);
            Label text = lit.Text("Label", style: TextStyle.Button);
            text.Align = Align.Centre;
            return (text, sign);
        }
        Flow line = lines.Row(name, Sizes.Small).On(Ground.Well);
        // Made before the label, so the picture comes first in the row.
        Sprite picture = line.Icon("Icon", icon, Sizes.SmallButton);
        return (line.Text("Label"), picture);
    }
}
