using static Wire.ProtocolIds;

namespace Server;

/// <summary>The money that all characters of an account share.</summary>
public sealed class AccountPoints
{
    public long Kx { get; set; }

    /// <summary>What lies in the bank.</summary>
    public long Korb { get; set; }

    /// <summary>Bought, for what takes no other Korb. The bank pays it out, but takes none in.</summary>
    public long PaidKorb { get; set; }

    public void Tell(Player? player) => player?.Send(SV_ACCOUNT_POINT_NOTIFY, to => to
        .Kx(this)
        .Banked(this));
}
