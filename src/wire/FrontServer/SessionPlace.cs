namespace Wire;

/// <summary>Where the character of a session stands that was still there.</summary>
public sealed record SessionPlace(int World = 0, int Channel = 0, int GameServer = 0, int Zone = 0, int LoadingImage = 0, string ZoneName = "")
{
    public void Write(ByteWriter to) => to.I32(World).I32(Channel).I32(GameServer).I32(Zone).I32(LoadingImage).Sz(ZoneName);

    /// <returns>Null when it is none.</returns>
    public static SessionPlace? TryRead(ReadOnlySpan<byte> data)
    {
        var from = new ByteReader(data);
        var place = new SessionPlace(from.I32(), from.I32(), from.I32(), from.I32(), from.I32(), from.Sz());
        return from.Failed ? null : place;
    }
}
