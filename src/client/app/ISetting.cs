namespace yxMobile;

/// <summary>Constants that the start-up classes inherit for their short names, and the few that the configuration may change.</summary>
public class ISetting
{
    public static int LOGLEVEL = Utilzq3d.LOG_ERROR;

    /// <summary>The log on the screen shows from the start.</summary>
    public static bool ENABLE_DISPLAY_LOGLUMO_WITH_START;

    public const bool AUTO_SP_UPDATE = true;
    public const bool DB_MEMORYSHOW = false;
    public const bool DEBUG_VIEW = false;
    public const bool DEBUG_TO_GAME_MAIN = false;
    public const bool DEBUG_COLLISION = false;
    public const bool VERINFO_FILE_TYPE_JAR = true;
    public const bool PAKEHO_CHECK = true;
    public const bool TCPIP_MODE = true;
    public const bool ENABLE_DISPLAY_STYLE_CHANGE = false;

    public const string HALDEN_URI = "/ep01w01c01gs02/";
    public const string TELMORA_URI = "/ep01w01c02gs02/";
    public const string FRONTIER1_URI = "/ep01w01c03gs02/";
    public const string FRONTIER2_URI = "/ep01w01c04gs02/";
    public const string HALDEN2_URI = "/ep01w01c05gs02/";
    public const string FRONTIER3_URI = "/ep01w01c06gs02/";

    public const int TCP_STARTPORT = 22002;
    public const int TCP_TELMORAPORT = 22042;
    public const int TCP_MULTICARRIER_STARTPORT = 22082;
    public const int TCP_FRONTIER2PORT = 22122;
    public const int TCP_HALDEN2PORT = 22162;
    public const int TCP_FRONTIER3PORT = 22202;
}
