namespace Engine;

/// <summary>Gives the samples of a long clip one after the other. Only the decoding thread uses it.</summary>
internal interface ISampleReader : IDisposable
{
    /// <summary>Reads samples of all channels in turn.</summary>
    /// <returns>How many; 0 at the end, below 0 when there are none yet.</returns>
    int Read(float[] into);

    void Seek(long frame);
}
