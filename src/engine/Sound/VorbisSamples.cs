using NVorbis;

namespace Engine;

/// <summary>An OGG Vorbis file in memory. The decoder may go round in circles in a damaged one: then it throws.</summary>
internal sealed class VorbisSamples : ISampleReader
{
    private readonly DecoderStream _file;
    private readonly VorbisReader _reader;

    public VorbisSamples(byte[] file)
    {
        _file = new(file, file.Length);
        _reader = new(_file, closeOnDispose: false);
    }

    public int Read(float[] into)
    {
        _file.BeginPiece();
        return _reader.ReadSamples(into, 0, into.Length);
    }

    public void Seek(long frame)
    {
        _file.BeginPiece();
        _reader.SeekTo(frame);
    }

    public void Dispose()
    {
        _reader.Dispose();
        _file.Dispose();
    }
}
