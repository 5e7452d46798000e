/*
 * Sends the finished report and shows what came of it. SendReportRequest builds the request from
 * the fields that the earlier pages have filled, and tells the observer to start waiting once it
 * is sent. The answer comes back through the public OpenResult or through OnTimeOut. Every end
 * opens a result page whose button ends the dialog.
 */
using System.Text.Json;
using static yxMobile.IReportViolatorRecvMessageObserver;
using static yxMobile.PlayerAccountReportResult;
using static yxMobile.ReportViolator;

namespace yxMobile;

/// <summary>Sends the report, and tells what became of it.</summary>
public sealed partial class PlayerAccountReportDialog
{
    /// <summary>In the order of the page. Spam is known to the server, but not offered.</summary>
    private static readonly (Reason Id, Func<string> Text)[] s_reasons =
    [
        (Reason.Inappropriate_Content, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_INAPPROPRIATE_CONTENT),
        (Reason.Offensive_Content, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_OFFENSIVE_CONTENT),
        (Reason.Personal_Request, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_PERSONAL_REQUEST),
        (Reason.Nuisance, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_NUISANCE),
        (Reason.Bot, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_BOT),
        (Reason.Others, static () => Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_REASON_OTHERS),
    ];

    /// <summary>What the player has said.</summary>
    private List<LogData> m_logList = [];

    /// <param name="result">One of the results of <see cref="IReportViolatorRecvMessageObserver"/>.</param>
    public void OpenResult(int result)
    {
        // Only the processing result keeps the loading widget up; any other takes it down before a
        // page opens.
        m_loadingWidget.Active = result == REPORT_VIOLATOR_RESULT_PROCESSING;
        switch (result)
        {
            case REPORT_VIOLATOR_RESULT_PROCESSING:
                break;
            case REPORT_VIOLATOR_RESULT_OK:
                // Remembers the accepted report, against which the check compares the next message
                // about this character. The clock gives milliseconds and the cache gets whole
                // seconds: 12345 becomes 12.
                Game.AddReportCacheData(m_characterID, m_reportMessage, JavaSystem.currentTimeMillisStatic() / 1000);
                OpenResult(MessageType.Success, "", End);
                break;
            default:
                // One code has its own text and the others share a general one; the number stands
                // below it, as in "(-5)".
                string reason = result == REPORT_VIOLATOR_RESULT_ERR_OVER_REPORT
                    ? Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_OVER_REQUEST_ERROR
                    : Texts.MES_INDEX_SP_02715;
                OpenResult(MessageType.Failed_NetworkError, $"{reason}\n({result})", End);
                break;
        }
    }

    /// <param name="elapsedTime">Whole seconds.</param>
    public void OnTimeOut(int elapsedTime)
    {
        m_loadingWidget.Active = false;
        OpenResult(MessageType.Failed_NetworkError, Texts.MES_INDEX_SP_30220, End);
    }

    /// <summary>Name ids are shown in brackets; the server wants them bare.</summary>
    private static string BareNameId(string? nameId) => string.Concat((nameId ?? "").Where(static letter => letter is not ('(' or ')' or ',' or ' ')));

    /// <summary>
    /// Turns one chat line into a JSON string. A missing name, name id or message becomes an empty
    /// string, so these fields are not written as null.
    /// </summary>
    private static string EvidenceOf(LogData line) => JsonSerializer.Serialize(new SendMessage.ReportChatJsonData(
        line.m_msgType,
        line.m_talksCharacterId,
        line.m_name ?? "",
        BareNameId(line.m_nameId),
        line.m_message ?? "",
        line.m_zoneId,
        Utilzq3d.ToUnixTime(line.m_timestamp)));

    private void SendReportRequest()
    {
        m_loadingWidget.Active = true;
        // A choice holds only the index of its line, so the line itself is looked up again in
        // m_logList. OfType passes over a null from Find. A report opened without a log gives an
        // empty array.
        string[] evidence =
        [
            .. m_selectedChatLog.Where(static choice => choice.m_isOn)
                .Select(choice => m_logList.Find(line => line.m_index == choice.m_ID))
                .OfType<LogData>()
                .Select(EvidenceOf),
        ];
        // Relies on one reason being on, as the reason page lets the player go on only with a
        // choice made. The id was cast from Reason in SetTarget, so casting it back gives the same
        // member.
        var reason = (Reason)Array.Find(m_selectedReason, static choice => choice.m_isOn)!.m_ID;
        // Without an observer nobody would take the answer, so the request is not even tried and
        // the error page opens.
        bool isSent = m_observer is not null && Requests
            .clientReportViolatorRequest(m_characterID, m_characterName, BareNameId(m_characterNameId), reason, m_reportMessage, evidence);
        if (isSent)
        {
            m_observer!.startNet();
        }
        else
        {
            m_loadingWidget.Active = false;
            OpenResult(MessageType.Failed_Unknown, Texts.MES_INDEX_SP_30907, End);
        }
    }

    /// <summary>
    /// The callback is the only way off the result page: End after sending, or the message page
    /// when the text was turned down.
    /// </summary>
    private void OpenResult(MessageType msgType, string details, Action callback)
    {
        PlayerAccountReportResult page = Show<PlayerAccountReportResult>(GetPrefabPath(msgType));
        page.Init(m_characterID, m_characterName, details);
        Turn(page, callback);
    }
}
