/*
 * Chooses, loads and releases the background picture of the zone change. settingBG turns the
 * destination's image number into a picture number, loads that file or a substitute, and passes
 * the texture to the view. On the way it can change m_type, which decides the animation that Begin
 * starts afterwards. ReleasePictures drops the background and the avatar together when the screen
 * is torn down.
 */
namespace yxMobile;

/// <summary>Which picture stands for the zone that the player goes to.</summary>
public sealed partial class CAutoGreeting
{
    private const string Folder = "map2D/";
    private const string DEFAULT_BG_FILENAME = "map_2001.png", DEFAULT_DT_FILENAME = "map_7006.png";
    private const string DEFAULT_RB_FILENAME = "warp.png", DEFAULT_URA_FILENAME = "map_11001.png";

    /// <summary>
    /// Written by picture for reading, and turned around by Table so that lookups go from zone to
    /// picture. A zone may stand in one group only, since a second entry would throw while the
    /// class is initialised.
    /// </summary>
    private static readonly Dictionary<int, int> tblZoneId = Table(
        (7000, [70011]),
        (7001, [70012, 70032, 70082, 70092, 70102, 70112]),
        (7002, [70022, 70042, 70052, 70072]),
        (7003, [70062]),
        (7004, [70021, 70031, 70142, 70152, 70162]),
        (7006, [70122, 70132]),
        (7007, [70172]),
        (7008, [70182]),
        (7009, [70192]),
        (7010, [70202]),
        (7011, [70212]),
        (2010, [5003]),
        (5004, [5004, 5005]),
        (10000, [50011, 50012, 50013, 50031, 50032, 50033]),
        (2013, [50061, 50062, 50063]),
        (6001, [50071, 50072, 50073, 50074]),
        (2001, [8001, 80011, 80012, 20011, 20012]),
        (3002, [30021, 30022]));

    private Image? m_imgBG;
    /// <summary>
    /// The converted picture number, not the zone's own; 0 after a release.
    /// </summary>
    private int m_bgZoneId;

    /// <returns>The number of the picture for a zone.</returns>
    public static int convertZoneId(int zone) => tblZoneId.TryGetValue(zone, out int picture) ? picture : zone switch
    {
        >= 70000 and <= 79999 => 7006,
        < 10000 or >= 21001 and <= 21099 or >= 40000 => zone,
        _ => 10000,
    };

    public void settingBG() => settingBG(false);

    /// <param name="force">Also when the zone is the same.</param>
    public void settingBG(bool force)
    {
        if (Game.m_destination is not { } destination)
        {
            return; // the arrival tells
        }
        // Zone 70122 is in the table and gives 7006. 70999 is not, but its range gives 7006 too.
        // 3000 stays 3000, and 10500 falls through to 10000.
        int id = convertZoneId(destination.Image);
        // A missing picture does not count as up to date, so a failed load is tried again on the
        // next call.
        if (id == m_bgZoneId && !force && m_imgBG is not null)
        {
            return;
        }
        if (id != m_bgZoneId)
        {
            m_imgBG?.dispose();
        }
        m_bgZoneId = id;
        // Either number can mark a raid: the converted one of the destination or the game's own
        // m_zoneImageId.
        bool isRaid = IsRaid(id) || IsRaid(Game.m_zoneImageId);
        bool isEvent = Game.isWorldEventZone();
        if (isRaid || isEvent)
        {
            // Begin reads m_type right after settingBG, so a raid or event replaces the type that
            // initTask was given.
            m_type = TYPE_RAIDBOSS;
        }
        // A raid goes before an event, and both go before the zone's own file. LoadSubstitute runs
        // when the chosen file gives no texture.
        m_imgBG = Load(isRaid ? DEFAULT_RB_FILENAME : isEvent ? DEFAULT_URA_FILENAME : $"map_{id}.png") ?? LoadSubstitute(id, isEvent);
        if (m_imgBG is not null && m_autoGreetingControl.Live())
        {
            m_autoGreetingControl.setTexture(m_imgBG.texture);
        }
    }

    /// <summary>Takes the background from the bytes of a picture file.</summary>
    [Spare]
    public bool loadImg(byte[]? loadByte, string name)
    {
        if (loadByte is null)
        {
            return false;
        }
        m_imgBG = Image.createImage(loadByte, name);
        return true;
    }

    private static bool IsRaid(int pictureId) => pictureId is >= 4000 and <= 4999;

    /// <summary>For a zone without a picture of its own: the one of its kind.</summary>
    private Image? LoadSubstitute(int id, bool isEvent)
    {
        (string name, m_type) = id switch
        {
            >= 7000 and <= 7999 => (DEFAULT_DT_FILENAME, m_type),
            _ when IsRaid(id) => (DEFAULT_RB_FILENAME, TYPE_RAIDBOSS),
            _ when isEvent || id == 10000 => (DEFAULT_URA_FILENAME, TYPE_RAIDBOSS),
            >= 80000100 and <= 80099999 => (DEFAULT_RB_FILENAME, m_type),
            _ => (DEFAULT_BG_FILENAME, m_type),
        };
        // The switch also assigns m_type, and arms that name m_type leave it as it was. The first
        // matching arm wins, so 7006 gets the 7000 range's picture even during an event. The
        // result can still be null.
        return Load(name);
    }

    private static Dictionary<int, int> Table(params ReadOnlySpan<(int Picture, int[] Zones)> groups)
    {
        var table = new Dictionary<int, int>();
        foreach ((int picture, int[] zones) in groups)
        {
            foreach (int zone in zones)
            {
                // Add throws on a repeated zone, where the indexer would silently let the last
                // group win.
                table.Add(zone, picture);
            }
        }
        return table;
    }

    private static Image? Load(string name)
    {
        var holder = new ImageHolder();
        holder.loadImage(Folder + name);
        // An image without a texture counts as not loaded, so the caller can fall back.
        return holder.getImage() is { isTexture: true } picture ? picture : null;
    }

    private void ReleasePictures()
    {
        // Noted before the fields are cleared. deleteObject runs at each initTask too, and with
        // nothing to release the ReleaseUnused call is skipped.
        bool any = m_imgBG is not null || m_imgAvatar is not null;
        m_imgBG?.dispose();
        m_imgAvatar?.dispose();
        (m_imgBG, m_imgAvatar, m_bgZoneId) = (null, null, 0);
        if (any)
        {
            BuiltIn.ReleaseUnused();
        }
    }
}
