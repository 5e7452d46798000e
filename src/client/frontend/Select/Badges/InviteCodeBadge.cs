using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace yxMobile;

/// <summary>Marks a button for invite codes while rewards for invited friends wait to be fetched.</summary>
[Spare]
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
public sealed class InviteCodeBadge : Behaviour
{
    private const int HttpOk = 200;

    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    private Util.WWWConnect? m_web;
    private bool m_requestStarted;

    /// <summary>Seconds that the first request waits.</summary>
    private float m_delayTime = 1;

    public required Node m_badge { get; init; }

    public static bool HasRewards(int httpStatus, string? body)
    {
        try
        {
            return httpStatus == HttpOk && !string.IsNullOrEmpty(body)
                && JsonSerializer.Deserialize<GetInviteUnreceivedFeeCountResponse>(body, s_fields) is { result: 1, count: > 0 };
        }
        catch (JsonException)
        {
            return false;
        }
    }

    public void Request() => m_requestStarted |= m_web is null;

    public void ShowBadge(bool show) => m_badge.Active = show;

    protected override void Started() => ShowBadge(false);

    protected override void TurnedOn() => Request();

    protected override void Frame()
    {
        if (m_requestStarted && (m_delayTime -= FrameTime.RealDelta) <= 0)
        {
            m_requestStarted = false;
            WWWForm form = new();
            form.AddField("connect_session_id", GameDataSet.connectSessionId);
            m_web = new();
            m_web.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.GET_INVITE_UNRECEIVED_FEE_COUNT), form);
        }
        if (m_web is { } web && (web.httpRequestState() || web.httpRequestError() is not null))
        {
            ShowBadge(HasRewards(web.httpResponseCode, web.httpResponseText()));
            web.Dispose();
            m_web = null;
        }
    }

    protected override void Destroyed() => m_web?.Dispose();

    public sealed class GetInviteUnreceivedFeeCountResponse
    {
        public int result, count, errCode;
        public string errMsg = "";
    }
}
