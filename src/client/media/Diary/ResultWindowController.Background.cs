/*
 * Chooses, loads and darkens the zone picture that lies behind the table. Started calls
 * OpenBackGround, which tries one file picked by zone and event and, if that gives no texture, the
 * one from Substitute. Both loads go through the single image holder, which is kept until
 * Destroyed disposes of it.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The picture of the zone behind the table.</summary>
public sealed partial class ResultWindowController
{
    private const string ASSET_BG_FILENAME = "map2D/map_<MAPID>.png", DEFAULT_BG_FILENAME = "map2D/map_2001.png", DEFAULT_DT_FILENAME = "map2D/map_7006.png",
        DEFAULT_RB_FILENAME = "map2D/warp.png", DEFAULT_URA_FILENAME = "map2D/map_11001.png";

    private readonly ImageHolder _background = new();

    public void SetBGTexture(Texture? picture) => m_bgTexture.Texture = picture;

    public void OpenBackGround()
    {
        m_bgTexture.AnchorTo(ZQUITools.FindUIRoot(false));
        ColourTween.Begin(m_bgTexture.Node, DarkeningSeconds, Tones.Greyed);
        int zone = CAutoGreeting.convertZoneId(Game.m_toZoneImageId);
        bool isEvent = Game.isWorldEventZone();
        // The range 4000 to 4999 is tested before the event, and either of the two zone numbers is
        // enough. Zone 2003 outside an event gives map2D/map_2003.png.
        string first = IsRaid(zone) || IsRaid(Game.m_zoneImageId) ? DEFAULT_RB_FILENAME
            : isEvent ? DEFAULT_URA_FILENAME
            : ASSET_BG_FILENAME.Replace("<MAPID>", zone.ToString(CultureInfo.InvariantCulture));
        // The second load runs only if the first gives null. Substitute tests its 7000 and 4000
        // ranges before the event, so zone 7005 falls back to map_7006.png even during one.
        SetBGTexture(LoadImg(first) ?? LoadImg(Substitute(zone, isEvent)));
    }

    /// <returns>Null when there is no such picture.</returns>
    public Texture? LoadImg(string file) => _background.loadImage(file) ? _background.m_image?.texture : null;

    /// <summary>For a zone without a picture of its own.</summary>
    internal static string Substitute(int zone, bool isEvent) => zone switch
    {
        >= 7000 and <= 7999 => DEFAULT_DT_FILENAME,
        >= 4000 and <= 4999 => DEFAULT_RB_FILENAME,
        _ when isEvent => DEFAULT_URA_FILENAME,
        10000 => DEFAULT_URA_FILENAME,
        >= 80000100 and <= 80099999 => DEFAULT_RB_FILENAME,
        _ => DEFAULT_BG_FILENAME,
    };

    protected override void Destroyed() => _background.dispose();

    private static bool IsRaid(int zone) => zone is >= 4000 and <= 4999;
}
