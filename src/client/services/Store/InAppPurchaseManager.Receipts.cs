using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace yxMobile;

/// <summary>Shows paid purchases to the portal, which gives the points for them.</summary>
public sealed partial class InAppPurchaseManager
{
    /// <summary>As the portal names the shop.</summary>
    private const string StoreName = "google";

    private const int KxPoints = 1, KorbPoints = 2;

    /// <summary>Several may run: the shop hands over all that are pending at once.</summary>
    /// <param name="onSuccess">Gets the seconds until the next purchase may follow.</param>
    private static IEnumerator ReceiptApi(string productId, string purchaseToken, Action<int> onSuccess, Action onFailed)
    {
        using var request = new Util.WWWConnect();
        string address = string.Format(CultureInfo.InvariantCulture, ORV_url.getAccess(ORV_url.ACCESS_INDEX.PURCHASE_RECEIPT_API), StoreName);
        request.httpRequestPostAccess(address, Form(productId, purchaseToken));
        string? error;
        while ((error = request.httpRequestError()) is null && !request.httpRequestState())
        {
            yield return null;
        }
        if (error is null && Apply(request.httpResponseText()) is { } lockTime)
        {
            onSuccess(lockTime);
        }
        else
        {
            Log.Warning($"The portal did not take the receipt for {productId}. {error}");
            onFailed();
        }
    }

    private static WWWForm Form(string productId, string purchaseToken)
    {
        var form = new WWWForm();
        form.AddField("product_code", productId);
        form.AddField("purchase_token", purchaseToken);
        form.AddField("connect_session_id", GameDataSet.connectSessionId);
        form.AddField("app_id", AppInfo.appId);
        form.AddField("region", ORV_url.CurrentRegionId);
        form.AddField("locale", Game.m_stLocale);
        return form;
    }

    /// <summary>Gives the character all that the answer grants, also when another part of it was refused.</summary>
    /// <returns>Seconds; null when anything is missing or refused.</returns>
    private static int? Apply(string? answer)
    {
        try
        {
            using JsonDocument json = JsonDocument.Parse(answer ?? "");
            if (Number(json.RootElement, "result") != 1)
            {
                return null;
            }
            bool isWhole = true;
            int lockTime = 0;
            foreach (JsonElement grant in json.RootElement.GetProperty("list").EnumerateArray())
            {
                if (Number(grant, "result") != 1)
                {
                    isWhole = false;
                    continue;
                }
                long type = Number(grant, "product_type_id"), seconds = Number(grant, "purchase_lock_time");
                long paid = Number(grant, "buy_point"), free = Number(grant, "no_charge_point");
                lockTime = seconds is >= int.MinValue and <= int.MaxValue ? (int)seconds : 0;
                Give(type, free, paid);
            }
            return isWhole ? lockTime : null;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return null;
        }
    }

    private static void Give(long type, long free, long paid)
    {
        if (type is not (KxPoints or KorbPoints))
        {
            return;
        }
        if (type == KxPoints)
        {
            Game.m_myStatus.m_miniKxPoint = new(free, paid);
        }
        else
        {
            Game.m_myStatus.SetMiniKorbPoint(new(free, paid));
        }
        Requests.clientAccountPointRequest();
    }

    /// <summary>It may stand there as a text.</summary>
    /// <returns>0 for what is no number. A missing one throws.</returns>
    private static long Number(JsonElement of, string name) =>
        long.TryParse(of.GetProperty(name).ToString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long value) ? value : 0;
}
