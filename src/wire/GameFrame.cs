namespace Wire;

/// <summary>One message of the game, either way: [u32 size][i32 message id][body].</summary>
public static class GameFrame
{
    /// <returns>For <see cref="ByteWriter.Close"/>, after the body.</returns>
    public static int Open(ByteWriter to, int id)
    {
        int opened = to.Open();
        to.I32(id);
        return opened;
    }

    /// <returns>The whole messages at the front of a run. Nobody finds the next one behind a damaged one.</returns>
    public static ReadOnlySpan<byte> Whole(ReadOnlySpan<byte> frames)
    {
        ReadOnlySpan<byte> rest = frames;
        while (TryNext(ref rest, out _, out _))
        {
        }
        return frames[..^rest.Length];
    }

    /// <summary>Takes the next message from the front of a run.</summary>
    /// <returns>False at the end, and when the rest is no message.</returns>
    public static bool TryNext(scoped ref ReadOnlySpan<byte> frames, out int id, out ReadOnlySpan<byte> body)
    {
        var from = new ByteReader(frames);
        ByteReader frame = from.Chunk();
        id = frame.I32();
        body = frame.Rest;
        if (from.Failed || frame.Failed)
        {
            return false;
        }
        frames = from.Rest;
        return true;
    }
}
