namespace yxMobile;

/// <summary>Who plays without an account is known by an id that stays on the device.</summary>
public sealed partial class GameDataSet
{
    private const string ms_guestIdKey = "Kq7RwT3mXz9LpB5d";
    private const string UuidKey = "UUID0";

    // Null until the first use.
    private static string? s_guestId, s_uuidEncoded;

    /// <summary>The signed-in account is nothing but this guest.</summary>
    public static bool isGuestOnlyAccount { get; set; }

    /// <summary>Empty when there is none, or none that can be read. Never log it.</summary>
    public static string mirelGuestId => s_guestId ??= StoredSettings.GetText(ms_guestIdKey) is { Length: > 0 } text ? Unseal(ms_guestIdKey, text) ?? "" : "";

    /// <summary>Another running copy of the game may have become a guest: both are to be the same one.</summary>
    public static void readGuestAgain()
    {
        StoredSettings.ReadAgain();
        s_guestId = null;
    }

    public static void setMirelGuestId(string? id)
    {
        s_guestId = id ?? "";
        if (s_guestId.Length == 0)
        {
            StoredSettings.Delete(ms_guestIdKey);
        }
        else
        {
            StoredSettings.SetText(ms_guestIdKey, Seal(ms_guestIdKey, s_guestId));
        }
        StoredSettings.Save();
    }

    /// <summary>Names this installation.</summary>
    public static string getUuidEncoded() => s_uuidEncoded ??=
        Utilzq3d.urlEncode(StoredSettings.GetOrMake(KeyOfThisApp(UuidKey), static () => Util.makeMD5String(Guid.NewGuid().ToString())));

    /// <summary>The next call reads it again.</summary>
    public static void clearUuidEncoded() => s_uuidEncoded = null;
}
