namespace yxMobile;

/// <summary>Asks the server which files a model consists of.</summary>
public sealed partial class ResourceManager
{
    /// <summary>Bytes that a file of a model has at least in a message.</summary>
    private const int LeastFile = 5;

    /// <summary>By model. They stay, also those that the server does not know.</summary>
    private readonly Dictionary<int, ServerLoadModelHashRequestQueue> m_modelHashes = [];

    private readonly List<ObserverLoadModelHashRequestQueue> m_modelHashObservers = [];

    public bool startLoadModelHash(long requestId, int modelId, IResourceManagerLoadHashObserver obs)
    {
        m_modelHashObservers.Add(new(obs, requestId, modelId));
        if (m_modelHashes.TryAdd(modelId, new()))
        {
            Requests.modelHashRequest(modelId);
        }
        return true;
    }

    /// <summary>Cancels the requests for hashes of models.</summary>
    /// <param name="setRequestId">-1 for all of the observer's.</param>
    public void cacelLoadModelHash(IResourceManagerLoadHashObserver obs, int setRequestId) =>
        m_modelHashObservers.RemoveAll(o => ReferenceEquals(o.Observer, obs) && (setRequestId == AllRequests || o.Number == setRequestId));

    /// <returns>Null while nobody knows.</returns>
    [Spare]
    public ResourceIdDataSet[]? findLoadModelHash(int modelId) => m_modelHashes.GetValueOrDefault(modelId)?.Files;

    private void TakeModel(BinaryAdapter body)
    {
        int model = body.readInt32();
        var files = new ResourceIdDataSet[body.readCount(LeastFile)];
        for (int i = 0; i < files.Length; i++)
        {
            string id = body.readString8S();
            int size = body.readInt32();
            files[i] = new(id, size == 0 ? null : body.readMD5(), size);
        }
        if (m_modelHashes.TryGetValue(model, out ServerLoadModelHashRequestQueue? asked))
        {
            (asked.m_completed, asked.Files) = (true, files is [] || body.leftSize() < 0 ? null : files);
        }
    }

    private void loadModelHashRequestProceed()
    {
        for (int i = 0; i < m_modelHashObservers.Count; i++)
        {
            ObserverLoadModelHashRequestQueue waiting = m_modelHashObservers[i];
            ServerLoadModelHashRequestQueue? asked = m_modelHashes.GetValueOrDefault(waiting.Model);
            if (asked is { m_completed: false })
            {
                continue;
            }
            m_modelHashObservers.RemoveAt(i--);
            if (asked is not null)
            {
                Guard.Run((waiting, asked), "hashLoaded", static w => w.waiting.Observer.hashLoaded(w.waiting.Number, w.asked.Files));
            }
        }
    }

    private sealed record ObserverLoadModelHashRequestQueue(IResourceManagerLoadHashObserver Observer, long Number, int Model);

    private sealed class ServerLoadModelHashRequestQueue
    {
        public bool m_completed;

        /// <summary>Null until then, and when the server does not know the model.</summary>
        public ResourceIdDataSet[]? Files;
    }
}
