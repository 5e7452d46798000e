using System.Globalization;

namespace yxMobile;

/// <summary>Large pictures of items, one for each kind of body. Things that players made have pictures by name.</summary>
public sealed class ThumbnailImage : SingleImages<ThumbnailImage.ThumbnailWork>
{
    public const int THUMBNAIL_TYPE_SMALL = 0;
    public const int THUMBNAIL_TYPE_BIG = 1;
    public const int THUMBNAIL_TYPE_MAX = 2;

    private const string Folder = "thumbnail/large/";

    /// <summary>Items by resource id: the names of things that players made do not tell the item.</summary>
    private static readonly Dictionary<string, int> m_ugcThumbnailFileNames = [];

    protected override int ExpireMinutes => Game.getThumbnailImageExpireMinutes();

    /// <param name="sexDigit">1 for the second kind of body.</param>
    public static string getFileName(int itemSrcId, int sexDigit, int type, string ugcResourceName) => string.Create(CultureInfo.InvariantCulture,
        $"{(ugcResourceName.Length > 0 ? CacheLib.PlayerMadeKind + ugcResourceName : itemSrcId)}_{sexDigit}_thumbnail_{(type == THUMBNAIL_TYPE_SMALL ? "s" : "l")}.png");

    /// <summary>An item that only the first kind of body can wear is shown on that one. The first kind always sees its own picture.</summary>
    public static int sexBitLimitFilter(int sexBit, int sexLimitBit) => (sexBit, sexLimitBit & 3) is (2, 1) or (not 2, 2) ? 1 : sexBit;

    public static long makeItemKey(int itemSrcId, int sexBit) => unchecked(itemSrcId * 100 + ((sexBit & 2) != 0 ? 10 : 0));

    /// <param name="ugcResourceName">What a player made; may be empty.</param>
    /// <returns>False when it must be asked for again later.</returns>
    public bool downloadRequest(int itemSrcId, int sexBit, int sexLimitBit, string? ugcResourceName) =>
        Request(new(itemSrcId, sexBitLimitFilter(sexBit, sexLimitBit), ugcResourceName ?? ""));

    [Spare]
    public bool isImageData(int itemSrcId, int sexBit, int sexLimitBit) => Has(new(itemSrcId, sexBitLimitFilter(sexBit, sexLimitBit)));

    [Spare]
    public bool isDownloadRequesting(int itemSrcId, int sexBit, int sexLimitBit) => IsRequested(new(itemSrcId, sexBitLimitFilter(sexBit, sexLimitBit)));

    public wrap.Image? getImageData(int itemSrcId, int sexBit, int sexLimitBit) => Find(new(itemSrcId, sexBitLimitFilter(sexBit, sexLimitBit)));

    [Spare]
    public void delete(int itemSrcId, int sexBit) => Delete(new(itemSrcId, sexBit));

    protected override long KeyOf(ThumbnailWork shown) => makeItemKey(shown.m_itemSrcId, shown.m_sexBit);

    protected override string ResourceOf(ThumbnailWork shown)
    {
        string id = Folder + getFileName(shown.m_itemSrcId, (shown.m_sexBit & 2) >> 1, THUMBNAIL_TYPE_BIG, shown.m_ugcResourceName);
        if (shown.m_ugcResourceName.Length > 0)
        {
            m_ugcThumbnailFileNames.TryAdd(id, shown.m_itemSrcId);
        }
        return id;
    }

    protected override bool parseItemId(string resourceId, out ThumbnailWork shown)
    {
        shown = default;
        string[] parts = ResPool.getNameOnly(resourceId).Split('_');
        bool playerMade = m_ugcThumbnailFileNames.TryGetValue(resourceId, out int item);
        int at = playerMade ? parts.Length - 3 : 1; // the name of what a player made may have any number of "_" in it
        if (at < 1 || at >= parts.Length || !playerMade && !int.TryParse(parts[0], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out item)
            || !int.TryParse(parts[at], NumberStyles.None, CultureInfo.InvariantCulture, out int sexDigit))
        {
            return false;
        }
        shown = new(item, sexDigit == 1 ? 2 : 1);
        return true;
    }

    /// <summary>The picture of one item on one kind of body.</summary>
    public readonly record struct ThumbnailWork(int m_itemSrcId, int m_sexBit, string m_ugcResourceName = "");
}
