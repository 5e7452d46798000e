/*
 * Writes the state of the current way as one string of name(value); pairs. It only reads the
 * fields that startClientErrorLog and the setErrLog methods fill, and changes none of them.
 * recordPrevClientErrorLog calls it before it forgets the failure and clears the exceptions, since
 * afterwards the text would lack both. The invariant culture keeps the numbers alike under
 * different system languages. Enum values appear by name, so renaming a member changes the text.
 * Of the lists, the 10 newest disconnect reasons and the 3 newest exceptions go in.
 */
using System.Globalization;

namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <returns>The log of the current way, in the form the server's tools read.</returns>
    public string getClientErrorLog() => string.Create(CultureInfo.InvariantCulture,
        $"characterId({m_errLogCharacterId});gameStart({m_errLogGameStartDate});reqStart({m_errLogReqStartDate});" +
        $"reqGameMode({m_errLogReqGameMode});mapIn({Bit(m_errLogMapIn)});mapInDate({m_errLogMapInDate});" +
        $"moveZone({m_errLogFromZoneId}>{m_errLogToZoneId});areaWarpId({m_errLogAreaWarpId});toGsId({m_errLogGsId});" +
        $"recvAWR({m_errLogRecvAreaWarpResultCode});recvLCZ({Bit(m_errLogRecvLogoutChangeZone)});netType({m_errLogNetType});" +
        $"gsConnect({Bit(m_errLogGsConnect)});quickLogin({m_errLogQuickLoginResult});LROR({m_errLogLogoutRequestOnReason});" +
        $"LRORatMode({m_errLogLogoutRequestOnReasonAtMode});lastNetSendDate({m_errLogNet.LastSendDate});" +
        $"lastNetRecvDate({m_errLogNet.LastRecvDate});netDate({m_errLogNetLastDate});netState({m_errLogNet.State});" +
        $"netErrorReason({m_errLogNet.Reason}, '{m_errLogNet.ReasonMemo}');netErrorDate({m_errLogNet.Date});" +
        $"netConnectReqDate({m_errLogNet.RequestDate});netEnable({m_errLogNet.IsNetworkEnabled});wsTotalSendBytes({m_errLogNet.SentBytes});" +
        $"wsTotalRecvBytes({m_errLogNet.ReceivedBytes});wsRecv60secBytes({m_errLogNet.RecentBytes});" +
        $"wsRecv60secTime({m_errLogNet.RecentTimes});netGameModeSub({m_errLogNet.LoginStep});netGameMode({m_errLogNet.Mode});" +
        $"zoneInitLoadErrorCount({m_errLogZoneInitializeLoadErrorCount});zoneInitErrMap({m_errLogZoneInitializeErrorMap});" +
        $"zoneInitErrModel({m_errLogZoneInitializeErrorModel});zoneInitErrZD({m_errLogZoneInitializeErrorZD});" +
        $"onMapRequest({Bit(m_errLogOnMapRequest)});onMapReqCnt({m_errLogOnMapRequestCnt});psOn({m_errLogAppPauseOnDate});" +
        $"psOff({m_errLogAppPauseOffDate});fsOn({m_errLogAppFocusOnDate});fsOff({m_errLogAppFocusOffDate});" +
        $"disconnReason({makeErrLogDisconnectReasonString()});exception({makeErrLogExceptionString()});");

    /// <summary>
    /// Writes a flag as a digit, as in mapIn(1); netEnable does not pass through here and so reads
    /// True or False.
    /// </summary>
    private static int Bit(bool value) => value ? 1 : 0;
}
