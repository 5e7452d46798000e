using NVorbis;

namespace Engine;

/// <summary>An OGG Vorbis file in memory.</summary>
internal sealed class VorbisSamples(byte[] file) : ISampleReader
{
    private readonly VorbisReader _reader = new(new MemoryStream(file, writable: false), closeOnDispose: true);

    public int Read(float[] into) => _reader.ReadSamples(into, 0, into.Length);

    public void Seek(long frame) => _reader.SeekTo(frame);

    public void Dispose() => _reader.Dispose();
}
