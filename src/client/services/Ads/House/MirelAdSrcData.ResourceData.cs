using System.Collections;

namespace MirelAds;

public sealed partial class MirelAdSrcData
{
    /// <summary>A file that the ad shows, or an address that it opens. Main thread.</summary>
    public sealed class ResourceData : IDisposable
    {
        /// <summary>Its key in the cache. Those of films begin like all films there.</summary>
        public readonly string m_id;
        public readonly ResourceType m_type;

        /// <summary>For a link, the address to open.</summary>
        public readonly string m_downloadPath;

        /// <summary>The name of its file in the cache.</summary>
        public string m_cachedResourceId = "";

        /// <summary>Null for films, which are played from their file.</summary>
        public byte[]? m_bytes;
        public readonly Dictionary<string, string> m_options = [];

        private TbxNetRequestWeb? m_webreq;
        private string? m_error;
        private DownloadState m_state;

        internal ResourceData(ResourceType type, string id, string downloadPath, OptionJson[] options)
        {
            m_type = type;
            m_id = IsFilm ? "MV_" + id : id;
            m_downloadPath = downloadPath;
            foreach (OptionJson option in options)
            {
                m_options[option.key ?? ""] = option.value ?? "";
            }
        }

        public enum DownloadState
        {
            None, Downloading, Downloaded, Error
        }

        /// <summary>Well or not.</summary>
        public bool isDone { get; private set; }

        public bool isError => m_error is not null;

        private bool IsFilm => m_type == ResourceType.Video;

        /// <returns>Null when there is no such option.</returns>
        public string? GetOptionValue(string key) => m_options.GetValueOrDefault(key);

        /// <summary>Begins once, however often it is called.</summary>
        public void downloading()
        {
            if (m_state != DownloadState.None)
            {
                return;
            }
            if (m_downloadPath.Length == 0)
            {
                setError("Download path is empty.");
                return;
            }
            m_webreq = new();
            m_webreq.InitGet(m_downloadPath, TbxNetRequestWeb.DataType.BINARY);
            m_state = DownloadState.Downloading;
            TbxMainThreadDispatcher.Instance.Enqueue(Download(m_webreq));
        }

        public void setError(string error)
        {
            m_error = error;
            End(DownloadState.Error);
        }

        public void setSuccess() => End(DownloadState.Downloaded);

        /// <summary>Stops the download, and deletes what was downloaded.</summary>
        public void Dispose()
        {
            EndRequest();
            CacheLib.delete(m_id, "MirelAdSrcData.ResourceData.Dispose");
        }

        private void End(DownloadState state)
        {
            (isDone, m_state) = (true, state);
            EndRequest();
        }

        private void EndRequest()
        {
            m_webreq?.Dispose();
            m_webreq = null;
        }

        private IEnumerator Download(TbxNetRequestWeb request)
        {
            yield return request.GetWeb();
            if (!request.isDone && request == m_webreq)
            {
                yield return request.GetWeb();
            }
            if (request != m_webreq)
            {
                yield break; // the ad is gone
            }
            if (request is { isDone: true, isHttpError: false, bytes: { } bytes })
            {
                CacheLib.caching(bytes, Util.makeHashString(bytes), m_id, direct: true); // the way into the zone waits for it
                m_cachedResourceId = IsFilm ? m_id + ".mp4" : m_id;
                m_bytes = IsFilm ? null : bytes;
                setSuccess();
            }
            else
            {
                setError(request.error ?? $"{request.responseCode} {request.responseMessage}");
            }
        }
    }
}
