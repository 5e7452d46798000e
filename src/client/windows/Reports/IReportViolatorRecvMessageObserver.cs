namespace yxMobile;

/// <summary>Waits for the server's answer to a report about another player.</summary>
public interface IReportViolatorRecvMessageObserver
{
    public const int REPORT_VIOLATOR_RESULT_OK = 1, REPORT_VIOLATOR_RESULT_PROCESSING = 2, REPORT_VIOLATOR_RESULT_ERR_OVER_REPORT = -5;

    /// <summary>The report has been sent.</summary>
    void startNet();

    void recvReportViolatorResultNotify(int result);
}
