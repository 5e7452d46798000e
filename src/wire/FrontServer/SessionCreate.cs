namespace Wire;

/// <summary>The first frame of a new connection (C2W_TCP_CMD_LOGIN): opens a session for a player and names the game server at once.</summary>
public sealed record SessionCreate(ConnectGs Target)
{
    private const string Version = "V1.0";

    /// <summary>6 on one maker's phones, else 7.</summary>
    public int DeviceKind { get; init; } = 7;

    /// <summary>16 bytes: what the portal gave the player. Never log it.</summary>
    public byte[] PortalSession { get; init; } = new byte[16];

    public string DeviceName { get; init; } = "";

    public int PlatformType { get; init; }

    public void Write(ByteWriter to)
    {
        int start = to.Open();
        to.U16(0).U32(FrontServerCodes.FS_VERSION).U8(DeviceKind).U8(0).U16(0).Bytes(PortalSession);
        to.Sz(Version).Sz(Target.GameUid).Sz(Target.SiteUid).Sz(Target.BaseUid).Sz(Target.Platform).Sz(Target.PlatformUid).Sz(Target.UserAgent);
        to.Sz(DeviceName).Sz(Target.Extra).U16(PlatformType);
        Target.Write(to);
        to.Close(start).Crc(start);
    }

    /// <returns>Null when it is none.</returns>
    public static SessionCreate? TryRead(ReadOnlySpan<byte> data)
    {
        var whole = new ByteReader(data);
        ReadOnlySpan<byte> signed = whole.Bytes(whole.I32());
        if (whole.U16() != Crc16.Of(signed) || whole.Failed || whole.Left > 0)
        {
            return null;
        }
        var from = new ByteReader(signed);
        from.U16();
        if (from.U32() != FrontServerCodes.FS_VERSION)
        {
            return null;
        }
        int kind = from.U8();
        from.Bytes(3);
        byte[] portalSession = from.Bytes(16).ToArray();
        for (int i = 0; i < 7; i++)
        {
            from.Sz(); // the version, then texts that follow once more
        }
        string device = from.Sz();
        from.Sz();
        int platformType = from.U16();
        return from.Failed || ConnectGs.TryRead(from.Rest) is not { } target
            ? null
            : new(target) { DeviceKind = kind, PortalSession = portalSession, DeviceName = device, PlatformType = platformType };
    }

    public override string ToString() => nameof(SessionCreate);
}
