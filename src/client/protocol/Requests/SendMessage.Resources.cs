/*
 * Asks for blocks of files, for hashes to compare, for content by its address, and for full status
 * data of characters. A file is asked for one block at a time, by number and size, so the caller
 * must count the blocks itself. The methods with a bool result pass on what Send returns; the
 * others drop it.
 */
namespace yxMobile;

/// <summary>Files and data that come over the game connection.</summary>
public sealed partial class SendMessage
{
    /// <param name="reqBlockSize">Bytes.</param>
    /// <param name="from">Who asks, for the log.</param>
    public bool fileDataRequest(string? resourceId, int reqBlockNo, int reqBlockSize, string from) =>
        Begin(CL_FILEDATA_REQUEST).Text(resourceId).Int32(reqBlockNo).Int32(reqBlockSize).Send();

    [Spare]
    public bool fileHashRequest(string[] resourceIdList)
    {
        // The number of ids goes first and must match the loop below. An empty array still sends a
        // request with 0; null throws here, before anything is sent.
        GameRequest request = Begin(CL_FILEHASH_REQUEST).Int32(resourceIdList.Length);
        foreach (string id in resourceIdList)
        {
            request.Text(id);
        }
        return request.Send();
    }

    public bool modelHashRequest(int modelId) => Begin(CL_MODELHASH_REQUEST).Int32(modelId).Send();

    public bool gachaImageHashRequest(string imagePath, string hashString) =>
        Begin(CL_GACHA_IMAGE_HASH_REQUEST).Int32(1).Text(imagePath).Text(hashString).Send();

    /// <summary>
    /// Laid out like the gacha image request, path before hash; the message id alone tells them
    /// apart.
    /// </summary>
    public bool characterSelectBannerHashRequest(string imagePath, string hashString) =>
        Begin(CL_CHARACTER_SELECT_BANNER_HASH_REQUEST).Int32(1).Text(imagePath).Text(hashString).Send();

    [Spare]
    public void resourceListRequest() => Begin(CL_RESOURCE_LIST_REQUEST).Send();

    [Spare]
    public bool clientPreDownloadZoneResourceListRequest(int requestZoneId) => Begin(CL_PRE_DOWNLOAD_ZONE_RESOURCE_LIST_REQUEST).Int32(requestZoneId).Send();

    public bool clientGetContentRequest(string uri, int key, int id, int param) =>
        Begin(CL_GETCONTENT_REQUEST).Text(uri).Int32(key).Int32(id).Int32(param).Send();

    // Whole images of characters' values, when what has changed is not enough
    public void clientMyStatusRequest() => Begin(CL_MY_PLSTATUS_REQUEST12).Send();

    public void clientPartyStatusRequest() => Begin(CL_PARTY_STATUS_REQUEST7).Send();

    public void clientGetStatusCommandNotify(int char_id) => Begin(CL_GET_PCSTATUS_NOTIFY12).Int32(char_id).Send();
}
