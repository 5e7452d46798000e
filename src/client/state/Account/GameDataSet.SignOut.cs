using System.Collections;
using System.Text.Json;

namespace yxMobile;

/// <summary>Signs the player out at the portal.</summary>
public sealed partial class GameDataSet
{
    private static bool s_isLoggingOut, s_isDeletingSession;

    /// <summary>Also forgets the guest.</summary>
    /// <param name="onFinish">True when the player is signed out.</param>
    [Spare]
    public void logoutAccount(Action<bool> onFinish)
    {
        if (s_isLoggingOut)
        {
            onFinish(false);
            return;
        }
        s_isLoggingOut = true;
        TbxMainThreadDispatcher.Instance.Enqueue(DeleteSession(done =>
        {
            s_isLoggingOut = false;
            if (done)
            {
                setGameUid("", false);
                ForgetAccount();
                setConnectSessionId("", "LogoutAccount", false);
                setMirelGuestId("");
            }
            onFinish(done);
        }));
    }

    /// <param name="isInvalidSessionId">The portal knows the session no more; the player stays who it was.</param>
    [Spare]
    public void deleteConnectSession(Action<bool> onFinish, bool isInvalidSessionId)
    {
        if (s_isDeletingSession)
        {
            onFinish(false);
            return;
        }
        s_isDeletingSession = true;
        TbxMainThreadDispatcher.Instance.Enqueue(DeleteSession(done =>
        {
            s_isDeletingSession = false;
            if (done && isInvalidSessionId)
            {
                tokenId = "";
            }
            else if (done)
            {
                setGameUid("", false);
                ForgetAccount();
                setConnectSessionId("", "deleteConnectSession", false);
            }
            onFinish(done);
        }));
    }

    /// <summary>The portal has deleted the account: nothing that is stored here may lead back to it.</summary>
    public static void forgetDeletedAccount()
    {
        NativeUtility.DeleteTermUUID();
        JavaNativeInterface.DeleteTermUUID();
        setMirelGuestId("");
        setConnectSessionId("", "AccountDelete", false);
        ForgetAccount();
        StoredSettings.DeleteAll();
        StoredSettings.Save();
        clearUuidEncoded(); // the next one who asks makes another installation of this one
    }

    /// <summary>Runs across frames.</summary>
    private static IEnumerator DeleteSession(Action<bool> report)
    {
        if (connectSessionId.Length == 0)
        {
            report(true);
            yield break;
        }
        using Util.WWWConnect request = new();
        WWWForm form = new();
        form.AddField("session_id", connectSessionId);
        request.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_SESSION_DELETE), form);
        string? error = null;
        while (!request.httpRequestState() && string.IsNullOrEmpty(error = request.httpRequestError())) // a request that takes too long never gets done
        {
            yield return null;
        }
        report(string.IsNullOrEmpty(error) && string.IsNullOrEmpty(request.httpRequestError()) && SaysDeleted(request.httpResponseText()));
    }

    private static bool SaysDeleted(string? answer)
    {
        if (string.IsNullOrEmpty(answer))
        {
            return false;
        }
        try
        {
            using JsonDocument json = JsonDocument.Parse(answer);
            return json.RootElement.ValueKind == JsonValueKind.Object && json.RootElement.TryGetProperty("result", out JsonElement result)
                && result.ValueKind == JsonValueKind.True;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
