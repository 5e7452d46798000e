/*
 * Shows a single gacha as a recommendation: a line of text above a GachaInfoElement, in a column
 * of fixed height. Create builds both and ties the element to the window, and Init then fills them
 * for one gacha. It sets the element up without badge, free play, tickets or stars, so that only
 * banner, name and message are left to differ.
 */
namespace yxMobile;

/// <summary>Recommends another gacha after a lottery.</summary>
public sealed class GachaRandomBannerControl : Behaviour
{
    private const int Height = 124;

    private readonly Label m_recommendLabel;

    private GachaRandomBannerControl(Flow column, DressUpGachaControl window)
    {
        m_recommendLabel = column.Text("Recommend", tone: Tone.Second);
        Info = GachaInfoElement.Create(column, "Gacha", window);
    }

    /// <summary>Has the banner and the name on it.</summary>
    public GachaInfoElement Info { get; }

    public static GachaRandomBannerControl Create(Flow flow, DressUpGachaControl window)
    {
        Flow column = flow.Column("RandomBanner", Sizes.Small).High(Height);
        return column.Node.Add(new GachaRandomBannerControl(column, window));
    }

    public void Init(ItemGachaManager.GachaType type, string gachaId, string gachaName, string imagePath, string recommendMessage)
    {
        (Info.m_gachaId, Info.m_type) = (gachaId, type);
        // The banner keeps an id of its own, so it has to be set along with the one in Info.
        Info.Banner.m_gachaId = gachaId;
        Info.Banner.SetImagePath(imagePath);
        Info.SetBadgeType(badge: false, premiumGacha: true, enableFreePlayFlag: false, gachaTicketIdList: null);
        Info.SetGachaStar(showStar: false, sliverNum: 0, bonusGet: false);
        Info.Init(gachaName, "", byRandomBanner: true);
        m_recommendLabel.Text = recommendMessage;
    }
}
