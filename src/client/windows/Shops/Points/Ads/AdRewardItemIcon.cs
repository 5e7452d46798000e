/*
 * Shows the reward of one ad as a picture with a text below and a badge for those playable now.
 * All pictures lie in one pile, and SetParam lets a single one be seen, chosen by the ad's kind or
 * by its having been taken. It also keeps the ad and its kind for whoever is handed this icon,
 * while SetNext turns the badge on or off separately.
 */
namespace yxMobile;

/// <summary>What one film pays.</summary>
public sealed class AdRewardItemIcon : Behaviour
{
    private const int Size = 44, Width = 132;

    /// <summary>The places of the pictures in <see cref="m_iconArray"/>; the first says that it was taken.</summary>
    private static readonly Dictionary<GameDataSet.RewardAdType, int> m_adMap = new()
    {
        [GameDataSet.RewardAdType.MKX] = 1,
        [GameDataSet.RewardAdType.MKORB] = 2,
        [GameDataSet.RewardAdType.EAT_BUFF] = 3,
    };

    private readonly Sprite[] m_iconArray;
    private readonly Node m_nextIcon;
    private readonly Label m_prizeLabel;

    private AdRewardItemIcon(Flow column)
    {
        Flow pile = column.Pile("Picture").On(Ground.Well).Padded(Sizes.Small, Sizes.Small).Holding(Pivot.Centre).Aligned(Pivot.Centre);
        // The order is fixed by m_adMap: place 0 is the check mark, 1 to 3 are the kinds. A new
        // picture needs its number there too.
        m_iconArray =
        [
            pile.Glyph("Taken", "glyph_check", Tone.Good, Size),
            pile.Icon("Kx", "thumbnail_1_pack1", Size),
            pile.Icon("Korb", "thumbnail_2_pack1", Size),
            pile.Icon("Meal", "ITEM_ICON_28", Size),
        ];
        Array.ForEach(m_iconArray, static picture => picture.SetShown(false));
        Flow next = pile.Pinned(Pivot.TopRight);
        next.Glyph("Next", "glyph_play", Tone.Title);
        m_nextIcon = next.Node;
        m_prizeLabel = column.Paragraph("Prize", style: TextStyle.Small).Aligned(Pivot.Centre);
    }

    public RewardAdDataSet.RewardData? RewardData { get; private set; }

    public GameDataSet.RewardAdType RewardType { get; private set; }

    public static AdRewardItemIcon AddTo(Flow row)
    {
        Flow column = row.Column("Reward", Sizes.Small).Holding(Pivot.Top).Wide(Width);
        return column.Node.Add(new AdRewardItemIcon(column));
    }

    /// <summary>A kind without a picture changes nothing.</summary>
    public void SetParam(GameDataSet.RewardAdType type, RewardAdDataSet.RewardData ad)
    {
        // Leaves before anything is stored, so a new icon of an unknown kind shows no picture and
        // its RewardData stays null.
        if (!m_adMap.TryGetValue(type, out int picture))
        {
            return;
        }
        (RewardData, RewardType) = (ad, type);
        string name = Tone.Title.Mark(ad.m_name);
        // A meal is told by its name alone; the other kinds put the amount before it.
        m_prizeLabel.Text = type == GameDataSet.RewardAdType.EAT_BUFF ? name : $"{UIUtility.GetNumberInsertCommma(ad.m_money)} {name}";
        // An MKORB ad shows picture 2 until it is rewarded, then picture 0, the check mark.
        int shown = ad.m_appStatus == GameDataSet.RewardAdAppStatus.REWARDED ? 0 : picture;
        for (int i = 0; i < m_iconArray.Length; i++)
        {
            m_iconArray[i].SetShown(i == shown);
        }
    }

    /// <summary>Marks what can be had now.</summary>
    public void SetNext(bool isNext) => m_nextIcon.Active = isNext;
}
