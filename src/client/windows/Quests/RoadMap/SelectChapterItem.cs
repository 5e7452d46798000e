/*
 * Shows one chapter as a row with its names, progress and reward, and tells QuestRoadMapControl
 * when it is tapped. The constructor lays out the row once; SetParam fills it and ends by
 * colouring it through SetLabelSelectedColor. That method can be called again alone when the
 * choice changes, because the picture of the chapter is remembered in _background.
 */
namespace QuestRoadMap;

/// <summary>One chapter in the list of chapters.</summary>
public sealed class SelectChapterItem : Behaviour
{
    public const string SPR_BG_LINDEL = "questlist_lindel", SPR_BG_VINDARA = "questlist_astrel", SPR_OPENED_CHEST = "QTM_reward_chest_open_s";

    /// <summary>
    /// States of the reward: 0 hides the chest, 1 greys it, 2 adds the badge and 3 shows it open.
    /// </summary>
    private const int Claimed = 3;
    internal const int Unearned = 1, Claimable = 2;
    private const int ChestWidth = 34, ChestHeight = 26;

    /// <summary>By the background of the chapter.</summary>
    private static readonly string[] m_sprBGArray = [SPR_BG_LINDEL, SPR_BG_LINDEL, SPR_BG_VINDARA];

    private readonly Flow _row;
    private readonly Sprite _reward;
    private readonly Label _preName, _name, _progress, _badge;
    private QuestRoadMapControl? m_qCon;
    private string _background = SPR_BG_LINDEL;

    public SelectChapterItem(Flow row)
    {
        _row = row;
        Flow names = row.Column("Names", 0).Grow().Holding(Pivot.Left);
        _preName = names.Text("PreName", style: TextStyle.Small, tone: Tone.Second);
        _name = names.Text("Name");
        _progress = row.Text("Progress", tone: Tone.Second);
        _reward = row.Icon("Reward", "QTM_prize_4", ChestWidth);
        _badge = _reward.Pinned(Pivot.TopRight).Badge("Badge", "!", Tones.Danger);
        row.Clickable().OnClick.Add(TapChapterItem);
    }

    public int actId { get; private set; }

    public ZQUIKeyNavigation keyNavigation => Node.Get<ZQUIKeyNavigation>()!;

    public void SetParam(QuestRoadMapControl qcon, ScrollView scrollView, int act, int bgid, int reward, string pre, string name, int chapterPointMax,
        int chapterPointTotal, bool selected)
    {
        (m_qCon, actId) = (qcon, act);
        Node.GetOrAdd<DragForward>().ScrollView = scrollView;
        (_preName.Text, _name.Text) = (pre, name);
        // Backgrounds 0 and 1 share a picture, and an id outside the table, such as 5 or -1, falls
        // back to the same one.
        _background = m_sprBGArray.ElementAtOrDefault(bgid) ?? SPR_BG_LINDEL;
        // Equal numbers count as done, 0 of 0 too; 3 of 10 gives "3/10".
        _progress.Text = chapterPointTotal == chapterPointMax ? "Clear!" : $"{chapterPointTotal}/{chapterPointMax}";
        _reward.SetShown(reward != 0);
        _reward.Colour = reward == Unearned ? Tones.Greyed : Tones.AsDrawn;
        _badge.Node.Parent!.Active = reward == Claimable;
        if (reward == Claimed)
        {
            _reward.SpriteName = SPR_OPENED_CHEST;
            _reward.Wide(ChestWidth).High(ChestHeight);
        }
        // Comes after _background is set, since an unselected row draws it.
        SetLabelSelectedColor(selected);
    }

    /// <summary>The chosen one turns to paper.</summary>
    public void SetLabelSelectedColor(bool selected)
    {
        // The ground is set first and the picture of the chapter put over it, which a chosen row
        // goes without.
        _row.Ground = selected ? Ground.Chosen : Ground.Row;
        if (!selected)
        {
            ((Sprite)_row.Widget).SpriteName = _background;
        }
    }

    [Spare]
    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected) =>
        (keyNavigation.constraintRoot, keyNavigation.startsSelected) = (root, startsSelected);

    public void TapChapterItem() => m_qCon?.TapChapterItem(actId);
}
