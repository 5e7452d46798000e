/*
 * Receives the answers to the three requests and holds on to them. resourcesReady tells them apart
 * by id: zone files move the phase to Building, sounds go into Shared.Music at once, and the
 * greeting's picture is kept. cleanUp calls it with empty arrays when the zone needs no fetching.
 * ResourceResultData holds a reference on each asset it keeps, and ForgetResults gives these back
 * when the mode starts, ends or fails.
 */
namespace mainMode;

/// <summary>Takes what was fetched.</summary>
public sealed partial class ModeZoneInitialize
{
    private readonly ResourceResultData m_resultSnd = new(), m_resultZone = new(), m_resultGreeting = new();

    /// <summary>Sounds that could not be loaded.</summary>
    private int m_soundsFailed;
    private bool m_soundDownloaded;

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        switch (id)
        {
            case DLREQID_ZONE:
                // No m_resultId is set here, unlike the other two: the phase tells that the zone's
                // files came.
                m_resultZone.setResource(idList, datas);
                _phase = Phase.Building;
                break;
            case DLREQID_SOUND:
                m_soundsFailed = 0;
                for (int i = 0; i < idList.Length; i++)
                {
                    // datas runs parallel to idList. A missing file and a sound that is not
                    // accepted both count as failed, yet the request still counts as answered
                    // below.
                    if (datas[i] is not { } sound || !Shared.Music.setCommonSound(idList[i].m_id, sound))
                    {
                        m_soundsFailed++;
                    }
                }
                m_resultSnd.m_resultId = DLREQID_SOUND;
                break;
            case DLREQID_GREETING:
                m_resultGreeting.setResource(idList, datas);
                m_resultGreeting.m_resultId = DLREQID_GREETING;
                break;
        }
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    private void ForgetResults()
    {
        m_resultSnd.clear();
        m_resultZone.clear();
        m_resultGreeting.clear();
        m_soundsFailed = 0;
    }

    /// <summary>One of the requests and its answer.</summary>
    private sealed class ResourceResultData
    {
        private const string Owner = "ResourceResultData";
        private const int None = -1;

        /// <summary>Number of the request; -1 while nothing has arrived.</summary>
        public long m_resultId = None;
        public ResourceIdDataSet[] m_resultIdList = [];

        /// <summary>Null where one failed.</summary>
        public IDownloadResource?[] m_resultAssets = [];

        public void setResource(ResourceIdDataSet[] idList, IDownloadResource?[] datas)
        {
            // Released before the fields are overwritten, or the old assets would keep their
            // references. The new array is then copied, so a later change to the caller's array
            // cannot upset the counting.
            release();
            (m_resultIdList, m_resultAssets) = (idList, [.. datas]);
            foreach (IDownloadResource? asset in m_resultAssets)
            {
                asset?.incRefCounter(Owner);
            }
        }

        /// <summary>
        /// Empties the arrays after giving the references back, so a second call lowers no count
        /// twice. m_resultId stays as it is; clear resets that too.
        /// </summary>
        public void release()
        {
            foreach (IDownloadResource? asset in m_resultAssets)
            {
                asset?.decRefCounter(Owner);
            }
            (m_resultIdList, m_resultAssets) = ([], []);
        }

        public void clear()
        {
            release();
            m_resultId = None;
        }
    }
}
