/*
 * Turns gesture ids into resource ids and back for SingleImages, which does the queueing, keeping
 * and freeing. The gesture's id serves as the key as well. ResourceOf and parseItemId must stay
 * each other's inverse, because the base class learns from the resource id alone which picture has
 * come.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Pictures of gestures that are not among the built-in ones.</summary>
public sealed class EmoteIconImage : SingleImages<int>
{
    public const int EXPIRE_MINUTES = 60;

    private const string Folder = "emoteIcon/", Start = "emote_icon_", End = ".png";

    protected override int ExpireMinutes => EXPIRE_MINUTES;

    public static string getFileName(long emoteId) => string.Create(CultureInfo.InvariantCulture, $"{Start}{emoteId}{End}");

    /// <returns>-1 when it is no name of a gesture's picture.</returns>
    public static int parseEmoteId(string fileName)
    {
        string name = ResPool.getNameOnly(fileName);
        // "emote_icon_7.png" gives 7. The start is checked first because AsSpan throws on a
        // shorter name. NumberStyles.None refuses a minus sign, so -1 can only mean failure.
        return name.StartsWith(Start, StringComparison.Ordinal)
            && int.TryParse(name.Replace(End, "", StringComparison.Ordinal).AsSpan(Start.Length), NumberStyles.None,
            CultureInfo.InvariantCulture, out int id) ? id : -1;
    }

    /// <returns>False when it must be asked for again later.</returns>
    public bool downloadRequest(int emoteId) => Request(emoteId);

    public bool isDownloadRequesting(int emoteId) => IsRequested(emoteId);

    public bool isImageData(int emoteId) => Has(emoteId);

    public wrap.Image? getImageData(int emoteId) => Find(emoteId);

    [Spare]
    public void delete(int emoteId) => Delete(emoteId);

    protected override long KeyOf(int shown) => shown;

    protected override string ResourceOf(int shown) => Folder + getFileName(shown);

    protected override bool parseItemId(string resourceId, out int shown) => (shown = parseEmoteId(resourceId)) >= 0;
}
