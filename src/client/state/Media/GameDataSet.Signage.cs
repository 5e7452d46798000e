/*
 * Keeps the video settings of the boards by board number and hands them to the boards in the
 * scene. Both notifications go through TakeSignageVideos, which reads the entries, merges them
 * into the table or replaces it, and then calls ApplySignageVideo. The table outlives the scene
 * objects, so ApplySignageVideo can be called again once other boards exist.
 */
namespace yxMobile;

/// <summary>What the video boards of the zone show.</summary>
public sealed partial class GameDataSet
{
    /// <summary>By the number of the board.</summary>
    public readonly Dictionary<int, SignageVideoDataSet> m_signageVideoList = [];

    /// <summary>All boards.</summary>
    public void recvSignageVideoDataNotify(BinaryAdapter body) => TakeSignageVideos(body, replaceAll: true);

    /// <summary>Those that have changed.</summary>
    public void recvSignageVideoDataUpdateNotify(BinaryAdapter body) => TakeSignageVideos(body, replaceAll: false);

    public void ApplySignageVideo()
    {
        List<SignagePlayerController> boards = [];
        // Without an object tagged "map" the list stays empty and nothing is applied; the table
        // still holds the settings for a later call.
        Scene.FindTag("map")?.CollectBelow(boards);
        foreach (SignagePlayerController board in boards)
        {
            // A board that has no entry is passed over and keeps the parameters it has.
            if (m_signageVideoList.TryGetValue(board.m_displayNo, out SignageVideoDataSet? video))
            {
                board.SetParams(video);
            }
        }
    }

    private void TakeSignageVideos(BinaryAdapter body, bool replaceAll)
    {
        // The 16-bit count comes first. A null result leaves before the table is cleared, so the
        // old settings stay.
        if (body.ReadList(body.readInt16(), ReadSignageVideo) is not { } videos)
        {
            return;
        }
        if (replaceAll)
        {
            m_signageVideoList.Clear();
        }
        foreach (SignageVideoDataSet video in videos)
        {
            // If a number comes twice, the later entry wins.
            m_signageVideoList[video.m_displayNo] = video;
        }
        ApplySignageVideo();
    }

    private static SignageVideoDataSet ReadSignageVideo(BinaryAdapter body)
    {
        string ReadUrl() => ORV_url.replaceUrlHostAndLanguage(body.readSz2(), BootOption.m_appliLanguage);

        // The initializer below reads in the order it is written, which is the order of the data;
        // moving a line would shift all later fields.
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var video = new SignageVideoDataSet
        {
            m_displayNo = body.readInt32(),
            m_range = body.readInt32(),
            m_soundVolume = body.readInt8(),
            m_soundDistance = body.readInt32(),
            m_BGMMuteVolume = body.readInt8(),
            m_defaultImageUrl = ReadUrl(),
            m_pcMovieUrl = ReadUrl(),
            m_spMovieUrl = ReadUrl(),
        };
        // The fields from here on are optional. With fewer than four bytes left the farthest sound
        // distance falls back to m_range, so a range of 20 gives 20.
        video.m_soundMaxDistance = chunk.leftDataSize >= sizeof(int) ? body.readInt32() : video.m_range;
        if (chunk.leftDataSize > 0)
        {
            video.m_adTypeStr = body.readSz2();
            video.m_adUrlType = (AdUrlType)body.readInt8();
            video.m_adUrl = ReadUrl();
        }
        if (chunk.leftDataSize > 0)
        {
            video.m_adBtnText = body.readSz2();
        }
        chunk.end();
        return video;
    }

    /// <summary>The film of one board, how far it is seen and heard, and the ad behind it.</summary>
    public sealed class SignageVideoDataSet
    {
        public int m_displayNo, m_range;
        public int m_soundVolume, m_soundDistance, m_BGMMuteVolume, m_soundMaxDistance;
        public string m_defaultImageUrl = "", m_pcMovieUrl = "", m_spMovieUrl = "";
        public string m_adTypeStr = "", m_adBtnText = "", m_adUrl = "";
        public AdUrlType m_adUrlType;
    }
}
