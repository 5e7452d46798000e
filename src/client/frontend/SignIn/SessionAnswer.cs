using System.Text.Json;

namespace yxMobile;

/// <summary>What the portal answers to every way of signing in.</summary>
internal sealed class SessionAnswer
{
    public const int TryAgain = 2;
    public const int NotValid = 3;
    public const int Unreadable = -1;

    /// <summary>1 when the player is signed in.</summary>
    public int result { get; init; }
    public int errCode { get; init; }
    public string? errMsg { get; init; }

    /// <summary>Never log it.</summary>
    public string? connect_session_id { get; init; }
    public string? connect_id { get; init; }

    // Only some answers hold these.
    public string? guest_id { get; init; }
    public int? guest_only { get; init; }

    public bool IsSignedIn => result == 1 && !string.IsNullOrEmpty(connect_session_id) && connect_id is not null;

    /// <returns>An answer with the code <see cref="Unreadable"/> when the text is none.</returns>
    public static SessionAnswer Read(string? text)
    {
        try
        {
            if (!string.IsNullOrEmpty(text) && JsonSerializer.Deserialize<SessionAnswer>(text) is { } answer && (answer.result != 1 || answer.IsSignedIn))
            {
                return answer;
            }
        }
        catch (JsonException e)
        {
            Log.Warning($"The portal's answer cannot be read: {e.Path}");
        }
        return new() { errCode = Unreadable };
    }

    /// <summary>From now on the player is this one, also after a crash.</summary>
    public void Keep(string from)
    {
        GameDataSet.setConnectSessionId(connect_session_id, from, true);
        GameDataSet.connectId = connect_id!;
    }
}
