using Wire;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>Why a game server does not take the player in.</summary>
/// <param name="Reason">One of the REASON numbers.</param>
/// <param name="MaintenanceStart">Local time; the earliest date when it is not known.</param>
internal readonly record struct GameServerRefusal(int Reason, DateTime MaintenanceStart, DateTime MaintenanceEnd)
{
    public IRMQState.ERROR_REASON Error => Reason switch
    {
        REASON_ATTESTATION_FAILED => IRMQState.ERROR_REASON.CONNECT_NG_ATTESTATION_FAILED,
        REASON_SESSION_PERSEC_MAX => IRMQState.ERROR_REASON.CONNECT_NG_SESSION_PERSEC_MAX,
        REASON_SESSION_MAX => IRMQState.ERROR_REASON.CONNECT_NG_SESSION_MAX,
        REASON_MAINTENANCE => IRMQState.ERROR_REASON.CONNECT_NG_MAINTENANCE,
        REASON_SESSION_FAILED => IRMQState.ERROR_REASON.CONNECT_NG_SESSION_FAILED,
        REASON_AUTH_FALES => IRMQState.ERROR_REASON.CONNECT_NG_AUTH_FAILED,
        REASON_NO_SERVER => IRMQState.ERROR_REASON.CONNECT_NG_NO_SERVER,
        _ => IRMQState.ERROR_REASON.CONNECT_NG_UNKNOWN,
    };

    /// <param name="fields">Of the record DPOH_SERVER_CONNECT_NG.</param>
    public static GameServerRefusal Read(ref ByteReader fields)
    {
        fields.U32();
        int reason = fields.I32();
        bool dated = reason == REASON_MAINTENANCE && fields.Left > 0;
        return new(reason, dated ? Date(fields.U32()) : default, dated ? Date(fields.U32()) : default);

        static DateTime Date(uint seconds) => seconds == 0 ? DateTime.MinValue : Utilzq3d.FromUnixTime(seconds);
    }
}
