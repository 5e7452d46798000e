/*
 * Holds up SignIn until the present terms are accepted. Agree downloads them over the shared
 * _connection, with Receive leaving the text in _received and ReadTerms checking it. If their
 * version differs from the stored one, the Kiyaku screen opens and Agree waits for Game's flag.
 */
using System.Collections;
using System.Text.Json;

namespace yxMobile;

/// <summary>Nobody plays before they agreed to the terms of use in their present version.</summary>
public sealed partial class AccountAuthControlMirel
{
    private IEnumerator Agree()
    {
        Wait(true);
        Agreement? terms;
        // There is no way past this loop without readable terms. Going back during the wait also
        // leaves _received null, so it leads to the notice and another request.
        while ((terms = ReadTerms()) is null)
        {
            _received = null;
            _connection.httpRequestAccess(ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.AGREEMENT_DATA, BootOption.m_appliLanguage));
            yield return Receive();
            if (ReadTerms() is null)
            {
                yield return Tell(Util.getGameMessageFromLabel("SIGN_IN_NO_SERVER"), "SIGN_IN_RETRY");
            }
        }
        // Versions must be equal: with 3 accepted, both 4 and 2 ask the player again.
        Game.setUserPolicyAgree(terms.version == RecordStore.loadUserPolicyAcceptedVersion());
        if (Game.isUserPolicyAgree())
        {
            yield break;
        }
        m_waiting.Active = false;
        Node? screen = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(Kiyaku.Template), addDepth: 100);
        screen?.Get<Kiyaku>()?.SetMessage(terms.version, terms.title!, terms.message!);
        while (!Game.isUserPolicyAgree())
        {
            yield return null;
        }
        Scene.Destroy(screen); // else it would soon load the scene again
        m_waiting.Active = true;
    }

    /// <returns>Null when they did not arrive.</returns>
    private Agreement? ReadTerms()
    {
        try
        {
            return string.IsNullOrEmpty(_received)
                ? null
                : JsonSerializer.Deserialize<Agreement>(_received) is { version: > 0, title: not null, message: not null } terms ? terms : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"The terms of use cannot be read: {e.Path}");
            return null;
        }
    }

    /// <summary>
    /// The serializer matches names case-sensitively by default, so these must stay spelt like the
    /// JSON keys. A missing key leaves 0 or null, which ReadTerms rejects.
    /// </summary>
    private sealed class Agreement
    {
        public int version { get; init; }
        public string? title { get; init; }
        public string? message { get; init; }
    }
}
