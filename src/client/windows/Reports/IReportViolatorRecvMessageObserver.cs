namespace yxMobile;

/// <summary>Waits for the server's answer to a report about another player.</summary>
public interface IReportViolatorRecvMessageObserver
{
    /// <summary>The report has been sent.</summary>
    void startNet();

    void clearNetStatus();

    void recvReportViolatorResultNotify(int result);
}
