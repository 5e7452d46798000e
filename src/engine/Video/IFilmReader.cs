namespace Engine;

/// <summary>Gives a film's pictures or its sound in turn. One thread reads; another one may end it.</summary>
internal interface IFilmReader : IDisposable
{
    /// <summary>Waits until all the room is filled.</summary>
    /// <returns>Fewer bytes than there is room only at the end.</returns>
    int Read(Span<byte> into);
}
