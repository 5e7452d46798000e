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
        $"gsConnect({m_errLogGsConnect});quickLogin({m_errLogQuickLoginResult});LROR({m_errLogLogoutRequestOnReason});" +
        $"LRORatMode({m_errLogLogoutRequestOnReasonAtMode});lastNetSendDate({m_errLogLastNetSendDate});" +
        $"lastNetRecvDate({m_errLogLastNetRecvDate});netDate({m_errLogNetLastDate});netState({m_errLogNetLastState});" +
        $"netErrorReason({m_errLogNetLastErrorReason}, '{m_errLogNetLastErrorReasonMemo}');netErrorDate({m_errLogNetLastErrorDate});" +
        $"netConnectReqDate({m_errLogNetConnectReqData});netEnable({m_errLogNetEnabled});wsTotalSendBytes({m_errLogNetTotalSendBytes});" +
        $"wsTotalRecvBytes({m_errLogNetTotalRecvBytes});wsRecv60secBytes({m_errLogNetRecv60secBytes});" +
        $"wsRecv60secTime({m_errLogNetRecv60secTime});netGameModeSub({m_errLogNetLastGameMode_sub});netGameMode({m_errLogNetLastGameMode});" +
        $"zoneInitLoadErrorCount({m_errLogZoneInitializeLoadErrorCount});zoneInitErrMap({m_errLogZoneInitializeErrorMap});" +
        $"zoneInitErrModel({m_errLogZoneInitializeErrorModel});zoneInitErrZD({m_errLogZoneInitializeErrorZD});" +
        $"onMapRequest({Bit(m_errLogOnMapRequest)});onMapReqCnt({m_errLogOnMapRequestCnt});psOn({m_errLogAppPauseOnDate});" +
        $"psOff({m_errLogAppPauseOffDate});fsOn({m_errLogAppFocusOnDate});fsOff({m_errLogAppFocusOffDate});" +
        $"disconnReason({makeErrLogDisconnectReasonString()});exception({makeErrLogExceptionString()});");

    private static int Bit(bool value) => value ? 1 : 0;
}
