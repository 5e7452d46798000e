/*
 * Reads lines of the form name:value and writes them to settings such as the server address, the
 * emulator user and the controller type. ReadParameters returns the lines and ApplyParameters
 * works through them in order, so a later line for the same name wins. Locale, language and
 * country go back through ref parameters; the others go straight into static members.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Parameters for those who make the game. The released game does not read them.</summary>
public sealed partial class Launcher
{
    private const string ParameterFile = "debugParam"; // with the extension cfg
    private const char Comment = ';';
    private const int MostEmulatorUser = 20;

    /// <returns>The lines that say something, in their order.</returns>
    private static string[] ReadParameters()
    {
        // A failed read is logged and counts as no parameters, so the caller gets an empty array,
        // not an exception.
        try
        {
            string text = BuiltIn.Has(ParameterFile) ? BuiltIn.Load<TextAsset>(ParameterFile)?.Text ?? "" : "";
            // Dropping empty entries absorbs the gap between \r and \n and guarantees that line[0]
            // exists. A semicolon further along the line does not make it a comment.
            return [.. text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Where(static line => line[0] != Comment)];
        }
        catch (Exception e)
        {
            Log.Exception(ParameterFile, e);
            return [];
        }
    }

    /// <summary>
    /// With a host, the locale and country lines are ignored and the ref parameters keep the
    /// caller's values.
    /// </summary>
    private static void ApplyParameters(string[] lines, bool hasHost, ref string locale, ref string language, ref string country)
    {
        foreach (string line in lines)
        {
            // Only the first colon splits: "svport:8080" has it at 6 and gives "svport:" and
            // "8080", and a value may hold colons itself. Without a colon the index is -1, the
            // name is empty and no case matches.
            int colon = line.IndexOf(':');
            string value = line[(colon + 1)..];
            switch (line[..(colon + 1)])
            {
                case "locale:" when !hasHost && value.Length > 0:
                    (locale, language) = (value, value);
                    Log.Debug($"言語設定を[{value}]に変更");
                    break;
                case "country:" when !hasHost && value.Length > 0:
                    country = value;
                    Log.Debug($"国設定を[{value}]に変更");
                    break;
                case "UID:":
                    SetEmulatorUser(ToNumber(value));
                    break;
                case "emuuid:":
                    // Writes the same field as a UID line; whichever comes later wins.
                    GameDataSet.m_nullGWDocomoId = value;
                    break;
                case "svuri:":
                    Override(ref GameDataSet.m_ServerUri, value, "Uri");
                    break;
                case "svport:":
                    Override(ref GameDataSet.m_ServerPort, value, "Port");
                    break;
                case "wsport:":
                    Override(ref GameDataSet.m_ServerWsPort, value, "WsPort");
                    break;
                case "svwd:":
                    Override(ref GameDataSet.m_ServerWdId, value, "WorldId");
                    break;
                case "svch:":
                    Override(ref GameDataSet.m_ServerChId, value, "ChannelId");
                    break;
                case "svgs:":
                    Override(ref GameDataSet.m_ServerGsId, value, "GsId");
                    break;
                case "wireless_controller_type:":
                    InputPoller.wirelessControllerType = (InputPoller.WirelessControllerType)ToNumber(value);
                    Log.Debug($"Wireless Controller Type定義 : {InputPoller.wirelessControllerType}に設定");
                    break;
                case "localip:":
                    ORV_url.localIpAddress = value;
                    Log.Debug($"Local IP Address定義 : {value}");
                    break;
            }
        }
    }

    private static void SetEmulatorUser(int number)
    {
        // Out of range means 0, not the nearest limit: 20 stays 20, 21 becomes 0.
        int user = number is < 0 or > MostEmulatorUser ? 0 : number;
        Util.DEBUG_EMU_UID = user;
        // The sum is made before the text: user 5 and a server UID of 100 would give "0105".
        GameDataSet.m_nullGWDocomoId = "0" + (user + Util.DEBUG_TEST_SERVER_UID);
        Log.Debug($"エミュレーター用UIDを{user}に設定");
    }

    private static void Override(ref string field, string value, string name)
    {
        // An empty value is written too, unlike for locale and country.
        field = value;
        Log.Debug($"サーバー定義 {name}={value}に設定");
    }

    /// <summary>
    /// Text that does not parse gives 0, as does overflow. A sign is accepted but spaces are not:
    /// "-3" gives -3, " 7" gives 0.
    /// </summary>
    private static int ToNumber(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
